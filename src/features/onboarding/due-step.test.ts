// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
const next = vi.hoisted(() => ({ step: null as string | null }))
vi.mock('./next-step', () => ({ findNextStep: async () => next.step }))

const { findDueStep, isJustFound, mayOpen } = await import('./due-step')
const { sendEmailOtp } = await import('@/wallet/sign-in')

await sendEmailOtp('ada@ulvera.example')

const ada = { userId: 'ada' }
beforeEach(() => {
  service.setToken('token')
  service.setUser(ada)
})

test.each([
  ['a step that is due', '/passcode', '/passcode', true],
  ['another step', '/add-passkey', '/passcode', false],
  ['a page beside the steps while one is open', '/link-email', '/passcode', true],
  ['a step of somebody who is through', '/passcode', null, false],
  ['a page beside the steps of somebody who is through', '/link-email', null, false],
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
  await findDueStep(ada as never)
  service.setUser({ userId: 'bob' })
  expect(isJustFound('/passcode')).toBe(false)
  service.setUser(ada)
  await findDueStep(ada as never)
  expect([isJustFound('/add-passkey'), isJustFound('/passcode'), isJustFound('/passcode')]).toEqual([false, true, false])
})

test('a flow of several pages asks once, until the next step has been found', async () => {
  next.step = '/passcode'
  expect(isJustFound('/kyc/[step]')).toBe(false)
  await mayOpen('/kyc/[step]')
  expect([isJustFound('/kyc/[step]'), isJustFound('/kyc/[step]'), isJustFound('/link-email')]).toEqual([true, true, false])
  next.step = null
  await findDueStep(ada as never)
  expect(isJustFound('/kyc/[step]')).toBe(false)
})

test('what was found before a long absence opens nothing after it', async () => {
  next.step = '/passcode'
  await findDueStep(ada as never)
  phone().app.state = 'background'
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 300_000)
  phone().app.state = 'active'
  now.mockRestore()
  expect(isJustFound('/link-email')).toBe(false)
})
