// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { sendEmailOtp } from '@/wallet/sign-in'
import { mayChoosePasscode, noteFinishedProfile } from './passcode-right'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const MINUTE = 60_000

/** Phones stop timers while an app is away. */
function leaveFor(ms: number, meanwhile = () => {}) {
  phone().app.state = 'inactive'
  phone().app.state = 'background'
  vi.setSystemTime(Date.now() + ms)
  meanwhile()
  phone().app.state = 'active'
}
const enter = () => {
  service.setToken('ada’s token')
  service.setUser({ userId: 'ada' })
}

beforeEach(() => {
  vi.useFakeTimers()
  service.signOut()
  return () => void vi.useRealTimers()
})

// First, since a process remembers that somebody has tried to sign in.
test('whoever starts the app with a kept session may not, until they have finished their profile', () => {
  enter()
  expect(mayChoosePasscode()).toBe(false)
  noteFinishedProfile()
  expect(mayChoosePasscode()).toBe(true)
  service.signOut()
  expect(mayChoosePasscode()).toBe(false)
})

test.each<[string, () => void, boolean]>([
  ['right after a sign-in', enter, true],
  ['after a short absence', () => (enter(), leaveFor(5 * MINUTE - 1)), true],
  ['after a long one', () => (enter(), leaveFor(5 * MINUTE)), false],
  ['after one in which the clock was set back', () => (enter(), leaveFor(-MINUTE)), false],
  ['after a long one, once their profile is finished', () => (enter(), leaveFor(5 * MINUTE), noteFinishedProfile()), true],
  ['after a long search for the code', () => (leaveFor(10 * MINUTE), enter()), true],
  ['after a long time on a provider’s page, which signs them in', () => leaveFor(10 * MINUTE, enter), true],
  ['when they sign in again after an absence that ended the session', () => (enter(), leaveFor(10 * MINUTE, service.signOut), enter()), true],
])('whether somebody may %s', async (_, happens, may) => {
  await sendEmailOtp('ada@ulvera.example')
  happens()
  expect(mayChoosePasscode()).toBe(may)
})
