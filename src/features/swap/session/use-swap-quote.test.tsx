// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, type SwapQuoteRequest } from '@/api'
import { queryClient } from '@/api/query-client'
import { connectScreenFocus } from '@/api/screen-focus'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'
import { useSwapQuote } from './quote'

/** What the backend answers next, and what it has been asked for. */
let answer: () => unknown
const asked: string[] = []
// Vitest hoists this above the imports, so the hook is loaded with the fake. The fake reads answer
// and asked only when a request is made, by which time both exist.
vi.mock('@/api/client/http', () => ({
  apiFetch: async (_: string, { body }: { body: string }) => {
    // Noted before answering, so requests that fail or never end are counted too.
    asked.push((JSON.parse(body) as SwapQuoteRequest).amount)
    return answer()
  },
}))

const quote = (toAmountMin: string) => () => ({ toAmountMin })
/**
 * The throw happens inside the async apiFetch, so the hook sees a rejected promise.
 */
const refuse =
  (status: number, body: object = {}) =>
  () => {
    throw new ApiError(status, 'No.', body)
  }
const of = (amount: string): SwapQuoteRequest => ({ fromToken: 'USDC', toToken: 'SOL', amount, purpose: 'exchange' })

beforeEach(() => {
  vi.useFakeTimers()
  // The cache is shared by the whole module; a price left in it would spare the next test its
  // first request.
  queryClient.clear()
  asked.length = 0
  answer = quote('0.5')
})
afterEach(() => {
  // Unmounting comes before the real timers return, so no hook is left running on them.
  cleanup()
  connectScreenFocus(() => true)
  vi.useRealTimers()
})

const show = (amount: string | null) => renderHook((typed: string | null) => useSwapQuote(typed === null ? null : of(typed)), { ...inCache, initialProps: amount })

/** Typing pauses, and what is asked then has its answer. */
async function pause() {
  // This must outlast the hook's typing delay: the first test shows that 400 ms is too short and
  // 460 ms is enough.
  await pass(450)
  await pass()
}

test('the price of what was typed last is asked for once typing pauses, and again every 15 s', async () => {
  const { result, rerender } = show('1')
  await pass()
  expect(result.current).toMatchObject({ data: { toAmountMin: '0.5' }, isPlaceholderData: false })
  // 12 is replaced after 400 ms, which starts the wait afresh, so it is never asked for. Meanwhile
  // the price of 1 stays, marked as a placeholder.
  for (const amount of ['12', '123']) {
    rerender(amount)
    expect(result.current).toMatchObject({ data: { toAmountMin: '0.5' }, isPlaceholderData: true })
    await pass(400)
  }
  expect(asked).toEqual(['1'])
  // An answer that never comes holds the hook in the state between request and price.
  answer = () => new Promise(() => {})
  await pass(60)
  expect(asked).toEqual(['1', '123'])
  expect(result.current).toMatchObject({ data: { toAmountMin: '0.5' }, isPlaceholderData: true })
  // Without a request the refreshing stops too: a minute would have had room for four.
  rerender(null)
  await pass(60_000)
  expect(asked).toHaveLength(2)
})

test('other assets never show the price of the last ones', async () => {
  // The amount is the same, so only the changed asset can be what drops the old price.
  const gold = { ...of('1'), toToken: 'GOLD' }
  const { result, rerender } = renderHook((request: SwapQuoteRequest) => useSwapQuote(request), { ...inCache, initialProps: of('1') })
  await pass()
  answer = () => new Promise(() => {})
  rerender(gold)
  expect(result.current.data).toBeUndefined()
  await pause()
  expect([asked.length, result.current.data]).toEqual([2, undefined])
})

// The refresh is timed from the first request, not from the second screen. 9000 + 5900 ms is just
// short of 15 s, and 15 200 more make 30.1 s, so requests at 0, 15 and 30 s are three. Timed from
// the second screen they would fall at 24 and 39 s.
test('two screens share one price, which only the one in front refreshes', async () => {
  let isInFront = false
  connectScreenFocus(() => isInFront)
  show('1')
  await pass(9000)
  isInFront = true
  show('1')
  expect(asked).toHaveLength(1)
  await pass(5900)
  expect(asked).toHaveLength(1)
  await pass(15_200)
  expect(asked).toHaveLength(3)
})

// The requests go out at 0, 7 and 14 s, following retryAfterSeconds. The error stays null until
// the third has failed as well.
test('a busy exchange is asked again when it says so, twice', async () => {
  answer = refuse(503, { retryAfterSeconds: 7 })
  const { result } = show('1')
  await pass(6900)
  expect(asked).toHaveLength(1)
  await pass(7100)
  expect([asked.length, result.current.error]).toEqual([3, null])
  await pass(100)
  expect(result.current.error).toMatchObject({ status: 503 })
  expect(asked).toHaveLength(3)
})

test('a price that a broken line has cost is asked for again after ten seconds', async () => {
  answer = () => Promise.reject(new TypeError('Network request failed'))
  const { result } = show('1')
  await pass()
  answer = quote('1')
  // Just over ten seconds is still short of the 15 s refresh, so the second request can only be
  // the retry.
  await pass(10_100)
  expect([asked.length, result.current.data]).toEqual([2, { toAmountMin: '1' }])
})

test('a price that has missed two refreshes is shown, not taken; it goes once one has failed, until the next one comes', async () => {
  const { result } = show('1')
  await pass()
  // Replaced once the 15 s refresh calls answer; from then on the test decides when that request
  // fails.
  let fail = () => {}
  answer = () => new Promise((_, reject) => (fail = () => reject(new ApiError(500, 'No.', {}))))
  // The price came at the start, so two refreshes of 15 s are missed at 30 s: at 29.9 s it still
  // counts as real, at 30.1 s it is only a placeholder.
  await pass(29_900)
  expect(result.current).toMatchObject({ data: { toAmountMin: '0.5' }, isPlaceholderData: false })
  await pass(200)
  expect(result.current).toMatchObject({ data: { toAmountMin: '0.5' }, isPlaceholderData: true })
  await act(async () => fail())
  await pass()
  expect(result.current).toMatchObject({ data: undefined, error: { status: 500 } })
  answer = quote('0.6')
  await pass(15_000)
  expect(result.current).toMatchObject({ data: { toAmountMin: '0.6' }, error: null, isPlaceholderData: false })
})

test('a failure stays in sight while the price is asked for again, until there is one or another is wanted', async () => {
  const { result, rerender } = show('1')
  await pass()
  answer = refuse(422, { lifiCode: 1002 })
  rerender('2')
  await pause()
  // The price of 1 must not stand in for 2 once 2 has been refused, hence no data and no
  // placeholder.
  const failed = { data: undefined, error: { status: 422 }, isPlaceholderData: false }
  expect(result.current).toMatchObject(failed)

  let arrive = (_: unknown) => {}
  answer = () => new Promise((resolve) => (arrive = resolve))
  await pass(15_000)
  // The third request is out but unanswered, and the error has not been blanked in the meantime.
  expect([asked.length, result.current]).toMatchObject([3, failed])
  await act(async () => arrive({ toAmountMin: '1' }))
  await pass()
  expect(result.current).toMatchObject({ data: { toAmountMin: '1' }, error: null })

  // This failure belongs to 3 alone; the price of 4 must come without it.
  answer = refuse(422)
  rerender('3')
  await pause()
  answer = quote('2')
  rerender('4')
  await pause()
  expect(result.current).toMatchObject({ data: { toAmountMin: '2' }, error: null })
})
