// @vitest-environment jsdom
import { onlineManager, useMutation, useQuery } from '@tanstack/react-query'
import { act, cleanup, renderHook, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { phone } from '@/testing/phone'
import { ApiError } from './client/api-error'
import { lateWrite, queryClient } from './query-client'
import { useRefreshBalances } from './use-refresh-balances'

type Me = { name: string }
const ME = ['users', 'me']
const app = phone().app

// The client is a module-level object that every test here shares, so what one test left under a
// key would be the next one's starting point.
beforeEach(() => queryClient.clear())
// Network flag and app state outlive a test as well. They are put back here, and not at the end of
// a test, because a failed expectation would skip that.
afterEach(() => {
  cleanup()
  onlineManager.setOnline(true)
  app.state = 'active'
})

test('a change that ends after the sign-out writes nothing into the next person’s cache', async () => {
  // A placeholder until `mutationFn` runs and stores its `resolve` here. Answering before that
  // would call the empty function and leave the change pending.
  let answer = (_: Me) => {}
  const { result } = renderHook(
    () =>
      useMutation({
        mutationFn: () => new Promise<Me>((resolve) => (answer = resolve)),
        onMutate: lateWrite,
        onSuccess: (me, _, write) => write(ME, me),
      }),
    inCache,
  )
  act(() => result.current.mutate())
  await waitFor(() => expect(result.current.isPending).toBe(true))
  // The order is the point of the test: the clearing ends Ada's session, Bob's data takes the same
  // key, and Ada's answer comes last. Her change still succeeds; just its write is dropped.
  queryClient.clear()
  queryClient.setQueryData(ME, { name: 'Bob' })
  answer({ name: 'Ada' })
  await waitFor(() => expect(result.current.isSuccess).toBe(true))
  expect(queryClient.getQueryData(ME)).toEqual({ name: 'Bob' })
})

test('a rollback goes on working while the person is there', () => {
  queryClient.setQueryData(ME, { name: 'Ada' })
  const write = lateWrite()
  // The updater gets undefined when nothing is cached, and `me &&` then passes that on, so no
  // half-filled person is made up.
  write<Me>(ME, (me) => me && { ...me, name: 'Eda' })
  expect(queryClient.getQueryData(ME)).toEqual({ name: 'Eda' })
  write(ME, { name: 'Ada' })
  expect(queryClient.getQueryData(ME)).toEqual({ name: 'Ada' })
})

// The number counts the first attempt too: 1 means no retry, 2 means a single one.
test.each([
  ['a refused session', new ApiError(401, '', null), 1],
  ['a fault of the server', new ApiError(500, '', null), 2],
  ['a broken connection', new TypeError('Failed to fetch'), 2],
])('%s: a read asks %s times', async (_, error, times) => {
  const queryFn = vi.fn(() => Promise.reject(error))
  const { result } = renderHook(() => useQuery({ queryKey: ['x'], queryFn, retryDelay: 1 }), inCache)
  await waitFor(() => expect(result.current.isError).toBe(true))
  expect(queryFn).toHaveBeenCalledTimes(times)
})

test('without a network a change fails now and does not go out later', async () => {
  // By default TanStack Query pauses a change while offline and sends it when the network returns.
  // Reaching `isError` while still offline shows that this one was tried at once.
  onlineManager.setOnline(false)
  const mutationFn = vi.fn(() => Promise.reject(new TypeError('Failed to fetch')))
  const { result } = renderHook(() => useMutation({ mutationFn }), inCache)
  act(() => result.current.mutate())
  await waitFor(() => expect(result.current.isError).toBe(true))
  onlineManager.setOnline(true)
  expect(mutationFn).toHaveBeenCalledTimes(1)
})

test('nothing polls in the background', async () => {
  const queryFn = vi.fn(async () => 1)
  renderHook(() => useQuery({ queryKey: ['x'], queryFn, refetchInterval: 5 }), inCache)
  await waitFor(() => expect(queryFn.mock.calls.length).toBeGreaterThan(2))
  app.state = 'background'
  const before = queryFn.mock.calls.length
  await new Promise((resolve) => setTimeout(resolve, 30))
  // At 5 ms apiece, 30 ms would have room for about six polls. One is let through, as it may have
  // been due when the app left the front.
  expect(queryFn.mock.calls.length).toBeLessThanOrEqual(before + 1)
  app.state = 'active'
  await waitFor(() => expect(queryFn.mock.calls.length).toBeGreaterThan(before + 1))
})

test('a pull asks all groups at once, and a failed one does not hold it up', async () => {
  const asked: string[] = []
  let answer = () => {}
  const slow = new Promise((resolve) => (answer = () => resolve(1)))
  // The initial data counts as fresh, so mounting asks for nothing and `asked` holds the pull's
  // requests alone. Without `retry: false` the failing rate could be listed twice.
  const group = (queryKey: string[], answered: () => Promise<unknown>) => ({
    queryKey,
    queryFn: () => {
      asked.push(queryKey.join('/'))
      return answered()
    },
    retry: false,
    initialData: 0 as unknown,
  })
  const { result } = renderHook(
    () => ({
      portfolio: useQuery(group(['portfolio'], () => slow)),
      orders: useQuery(group(['transaction-history', 'swap-orders'], async () => 1)),
      rate: useQuery(group(['rates', 'eur-usd'], () => Promise.reject(new ApiError(500, '', null)))),
      statement: useQuery(group(['cards', 'statement'], async () => 1)),
      pull: useRefreshBalances(),
    }),
    inCache,
  )
  const { onRefresh } = result.current.pull
  let pulled = Promise.resolve()
  // `void` keeps the promise from `act`, which would otherwise wait for a pull that cannot end
  // before `answer()` is called.
  act(() => void (pulled = onRefresh()))
  // The portfolio has no answer yet, so the other two were not queued behind it. The card
  // statement is mounted as well, but a pull leaves it out.
  await waitFor(() => expect(asked).toEqual(['portfolio', 'transaction-history/swap-orders', 'rates/eur-usd']))
  expect(result.current.pull.refreshing).toBe(true)
  answer()
  await act(() => pulled)
  expect(result.current.pull).toEqual({ refreshing: false, onRefresh })
  expect(result.current.rate.isError).toBe(true)
})
