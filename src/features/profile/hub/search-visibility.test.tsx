// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { queryClient } from '@/api/query-client'
import { backend, startBackend } from '@/api/client/fake-backend'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { service } from '@/wallet/fake-wallet-service'

// The wallet service and the HTTP layer are replaced by fakes, so the hook under test runs its
// real queries and mutations against answers that each test sets.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const { useSearchVisibility } = await import('./use-search-visibility')

/**
 * The timer starts when the returned function is called, not when a test lists its answers, so
 * each delay counts from the request.
 */
const later =
  <T,>(ms: number, answer: T) =>
  () =>
    new Promise<T>((resolve) => setTimeout(() => resolve(answer), ms))
const refused = new TypeError('Network request failed')
/**
 * Reduces each PATCH to the value it sent, in the order in which the backend was asked.
 */
const writes = () => backend.asked.filter((call) => call.startsWith('PATCH')).map((call) => call.includes('true'))

async function show(isSearchable?: boolean) {
  // Without an argument the field is undefined, which the hook counts as searchable because it
  // only compares with false.
  startBackend({ 'GET /users/me': { username: 'ada', isSearchable } })
  const { result } = renderHook(useSearchVisibility, inCache)
  await waitFor(() => expect(result.current.isKnown).toBe(true))
  const tap = (next: boolean) => act(async () => result.current.change(next))
  return { result, tap }
}

beforeEach(() => {
  queryClient.clear()
  service.setToken('token')
})

test('a person without the mark is found, and the switch moves before the backend answers', async () => {
  const { result, tap } = await show()
  expect(result.current.isSearchable).toBe(true)
  // Replaced by the promise's own resolve once the PATCH is asked, which lets the test look at the
  // switch while the write is still open.
  let answer = (_: unknown) => {}
  backend.answers['PATCH /users/me'] = () => new Promise((resolve) => (answer = resolve))
  await tap(false)
  await waitFor(() => expect(result.current.isSearchable).toBe(false))
  answer({ isSearchable: false })
  await settled()
  expect(result.current.isSearchable).toBe(false)
})

test('a read that began before the change does not move the switch back', async () => {
  const { result, tap } = await show(true)
  // The read answers after 60 ms with the old value, the write after 20 ms. Were the read not
  // stopped, its true would land last and undo the change.
  backend.answers = { 'GET /users/me': later(60, { isSearchable: true }), 'PATCH /users/me': later(20, { isSearchable: false }) }
  void queryClient.invalidateQueries({ queryKey: ['users', 'me'] })
  await tap(false)
  // 120 ms outlasts both answers, so a late read would have shown itself by now.
  await act(() => new Promise((resolve) => setTimeout(resolve, 120)))
  expect(result.current.isSearchable).toBe(false)
})

test('of quick taps the last one decides, here and at the backend', async () => {
  const { result, tap } = await show(true)
  // The first answer is the slower one. Sent side by side, the writes would finish in the wrong
  // order.
  const answers = [later(60, { isSearchable: false }), later(0, { isSearchable: true })]
  backend.answers['PATCH /users/me'] = () => answers.shift()!()
  await tap(false)
  await tap(true)
  await settled()
  expect(result.current.isSearchable).toBe(true)
  expect(writes()).toEqual([false, true])
})

test('after quick taps that were all refused, the switch stands where the backend does', async () => {
  const { result, tap } = await show(true)
  // The second refusal first shows the opposite of its own value, false, which is wrong here. Only
  // the read that follows brings back the backend's true.
  backend.answers['PATCH /users/me'] = refused
  await tap(false)
  await tap(true)
  await settled()
  expect(result.current.isSearchable).toBe(true)
})
