// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { DUE_KYC_STATUS_QUERY_KEY } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { pass } from '@/testing/waiting'
import { useLeavePage } from './use-leave-page'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
/**
 * Hoisted, because the mock factories run before the ordinary constants of this file exist.
 * `pressBack` plays the phone's Back.
 */
const phone = vi.hoisted(() => ({ pressBack: (): boolean => false }))
// Each drawing of the hook stores its newest rule in `phone`. `useOnceInFront` stays the real one,
// so the way from `ending` to the callback is tested as well.
vi.mock('@/navigation', async () => ({
  useBackRules: (answer: () => boolean) => void (phone.pressBack = answer),
  useOnceInFront: (await import('@/navigation/use-once-in-front')).useOnceInFront,
}))
vi.mock('expo-router', () => ({ useIsFocused: () => true }))

const ends = { back: vi.fn(), status: vi.fn() }

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  queryClient.clear()
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

// Each row gives the answer of the backend and the one callback that has to follow. A failed read
// and one that never answers both count as unknown and lead back.
test.each([
  ['submitted', { status: 'pending' }, 'status'],
  ['approved', { status: 'approved' }, 'status'],
  ['not touched', { status: 'not_started' }, 'back'],
  ['still incomplete', { status: 'resubmission_required' }, 'back'],
  ['unknown', new Error('offline'), 'back'],
  ['never told', () => new Promise(() => {}), 'back'],
] as const)('who leaves the provider’s page with a check that is %s', async (_, status, end) => {
  startBackend({ 'GET /kyc/status': status })
  queryClient.setQueryData(DUE_KYC_STATUS_QUERY_KEY, { status: 'resubmission_required' })
  const { result } = renderHook(() => useLeavePage(true, ends))
  // Both presses happen before the next drawing, so state alone could not turn the second one
  // away; the ref in the hook does.
  act(() => {
    result.current.leave()
    expect(phone.pressBack(), 'a second press waits, too').toBe(true)
  })
  expect(result.current.isLeaving).toBe(true)
  // Long enough for the read that never answers to run into its time limit.
  await pass(10_000)
  expect([ends.back.mock.calls.length, ends.status.mock.calls.length]).toEqual(end === 'back' ? [1, 0] : [0, 1])
  // `hasEnded` is set by now, so the rule lets the press through and the screen can really be
  // left.
  expect(phone.pressBack(), 'the end itself is a step back').toBe(false)
  if (end === 'status') expect(queryClient.getQueryData(DUE_KYC_STATUS_QUERY_KEY)).toEqual(status)
})

test('before there is a page, Back is just a step back', () => {
  renderHook(() => useLeavePage(false, ends))
  expect(phone.pressBack()).toBe(false)
})
