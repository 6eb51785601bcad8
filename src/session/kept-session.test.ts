// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { sendEmailOtp } from '@/wallet/sign-in'
import { hasLocalPasscode } from './device-passcode'
import { endKeptSession } from './kept-session'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const ada = { userId: 'ada' }
const signIn = () => {
  service.setToken('ada’s token')
  service.setUser(ada)
}
const ready = () => service.setLoadState({ status: 'ready' })

beforeEach(() => {
  vi.useFakeTimers()
  phone()
  signIn()
})
afterEach(() => vi.useRealTimers())

// In this order: a process looks for a fresh install once, and remembers that somebody has signed in.
test('after a reinstall nobody hears that a passcode is missing until the old session is over, however often that fails', async () => {
  service.auth.logout = vi.fn(async () => service.signOut())
  service.auth.logout.mockRejectedValueOnce(new Error('Network request failed')).mockRejectedValueOnce(new Error('Network request failed'))
  const heard = vi.fn()
  void hasLocalPasscode('ada').then(heard)
  await vi.advanceTimersByTimeAsync(5000)
  expect(heard).not.toHaveBeenCalled()
  expect(localStorage.getItem('documents/install-marker')).toBeNull()
  await vi.advanceTimersByTimeAsync(1000)
  expect(service.auth.token).toBeNull()
  expect(heard).toHaveBeenCalledWith(false)
  expect(localStorage.getItem('documents/install-marker')).not.toBeNull()
})

test.each([
  ['before the service has loaded', () => [signIn, ready]],
  ['a moment after it has loaded', () => [ready, signIn]],
])('a session that is away while the service loads anew, and comes %s, is ended', async (_, events) => {
  service.auth.logout = vi.fn(async () => service.signOut())
  service.setLoadState({ status: 'loading' })
  service.setToken(null)
  const ended = vi.fn()
  void endKeptSession().then(ended)
  await vi.advanceTimersByTimeAsync(5950)
  expect(ended).not.toHaveBeenCalled()
  for (const happens of events()) {
    happens()
    await vi.advanceTimersByTimeAsync(100)
  }
  await vi.advanceTimersByTimeAsync(3000)
  expect(ended).toHaveBeenCalled()
  expect(service.auth.token).toBeNull()
})

test('whoever has signed in since stays', async () => {
  service.signOut()
  await sendEmailOtp('ada@ulvera.example')
  signIn()
  await endKeptSession()
  expect(service.auth.token).not.toBeNull()
})
