// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
/**
 * Hoisted because vi.mock factories run before ordinary constants of the module exist. It is an
 * object so that each test can change step after the mock has captured it.
 */
const next = vi.hoisted(() => ({ step: null as string | null }))
vi.mock('./next-step', () => ({ findStepOrEndSession: async () => next.step }))

const { findDueStepOrEndSession, isJustFound, mayOpen } = await import('./due-step')
const { sendEmailOtp } = await import('@/wallet/sign-in')

await sendEmailOtp('ada@ulvera.example')

const ada = { userId: 'ada' }

/**
 * Goes to the background at the real time and comes back with the clock 300,000 ms ahead, so that
 * code which reads the time on return sees an absence of five minutes.
 */
function leaveForLong() {
  phone().app.state = 'background'
  // A spy calls through until it is given a value, so the Date.now() in the argument still reads
  // the real clock.
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 300_000)
  phone().app.state = 'active'
  now.mockRestore()
}

beforeEach(() => {
  // Signing out comes first, since it would undo a sign-in that was set up before it.
  service.signOut()
  service.setToken('token')
  service.setUser(ada)
})

// The columns are the path asked for, the step that is due and the answer. "/home-address" is not
// one of the steps, so any due step opens it, while null opens nothing.
test.each([
  ['a step that is due', '/passcode', '/passcode', true],
  ['another step', '/add-passkey', '/passcode', false],
  ['a page beside the steps while one is open', '/home-address', '/passcode', true],
  ['a step of somebody who is through', '/passcode', null, false],
  ['a page beside the steps of somebody who is through', '/home-address', null, false],
])('%s', async (_, path, due, may) => {
  next.step = due
  expect(await mayOpen(path)).toBe(may)
})

test('nothing opens for somebody whom nobody knows', async () => {
  next.step = '/passcode'
  service.signOut()
  expect(await mayOpen('/passcode')).toBe(false)
})

test('what the app has just found out opens one page, once, and only for that person', async () => {
  next.step = '/passcode'
  await findDueStepOrEndSession(ada as never)
  service.setUser({ userId: 'bob' })
  // What was found carries ada's userId, so bob gets nothing from it.
  expect(isJustFound('/passcode')).toBe(false)
  service.setUser(ada)
  await findDueStepOrEndSession(ada as never)
  // A refused path does not use up what was found: "/add-passkey" fails, "/passcode" then succeeds
  // and clears it, and the repeat fails.
  expect([isJustFound('/add-passkey'), isJustFound('/passcode'), isJustFound('/passcode')]).toEqual([false, true, false])
})

test('a flow of several pages asks once, until the next step has been found', async () => {
  next.step = '/passcode'
  expect(isJustFound('/kyc/[step]')).toBe(false)
  // Only a path that ends in "/[step]" is remembered by mayOpen, and isJustFound does not use that
  // up. "/home-address" stays closed because mayOpen never fills in what was found.
  await mayOpen('/kyc/[step]')
  expect([isJustFound('/kyc/[step]'), isJustFound('/kyc/[step]'), isJustFound('/home-address')]).toEqual([true, true, false])
  next.step = null
  await findDueStepOrEndSession(ada as never)
  expect(isJustFound('/kyc/[step]')).toBe(false)
})

test('what was found before a long absence opens nothing after it', async () => {
  next.step = '/passcode'
  await findDueStepOrEndSession(ada as never)
  leaveForLong()
  // "/home-address" would fit the open passcode step; it is refused because nobody may choose a
  // passcode any more after the absence.
  expect(isJustFound('/home-address')).toBe(false)
})

const passkey = { id: 'c1', format: 'passkey' }

test.each([
  ['opens for whoever has a passkey alone and has just signed in', [passkey], () => {}, true],
  ['is closed once they have been away for long', [passkey], leaveForLong, false],
  ['is closed where an address is confirmed', [passkey, { id: 'c2', format: 'email', email: 'ada@ulvera.example' }], () => {}, false],
  ['is closed where a number is confirmed', [passkey, { id: 'c2', format: 'phoneNumber', phoneNumber: '2079460018' }], () => {}, false],
] as const)('a page that adds a way to log in %s', async (_, verifiedCredentials, happens, may) => {
  const user = { ...ada, verifiedCredentials: [...verifiedCredentials] }
  service.setUser(user)
  // With any step but "/passcode", isJustFound skips its own check for an absence, so a false here
  // comes from the rule about new logins.
  next.step = '/passcode-restore'
  happens()
  for (const path of ['/link-email', '/phone-number']) {
    // Looked up again for each path, because a successful isJustFound uses up what was found.
    await findDueStepOrEndSession(user)
    expect([isJustFound(path), await mayOpen(path)]).toEqual([may, may])
  }
})
