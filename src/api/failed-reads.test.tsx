// @vitest-environment jsdom
import { focusManager, onlineManager, useQuery } from '@tanstack/react-query'
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { phone } from '@/testing/phone'
import { pass } from '@/testing/waiting'
import { ApiError } from './client/api-error'
import { queryClient, readAgain, readFailedAgain } from './query-client'

const KEY = ['friends']
const offline = new TypeError('Network request failed')
const answered = (status: number) => new ApiError(status, '', null)
const app = phone().app

let start: number
/** When each reading went out, in seconds. */
let asked: number[]
let answer: () => Promise<unknown>

const read = () => {
  // Noted before the answer, so that failed readings count too. Date.now follows the fake clock.
  asked.push((Date.now() - start) / 1000)
  return answer()
}
/**
 * All rows share one key, and retry is off, so whatever is read again comes from the shared query
 * client's rules.
 */
const visit = (rows = 1) => renderHook(() => Array.from({ length: rows }, () => useQuery({ queryKey: KEY, queryFn: read, retry: false })), inCache)
const fails = (error: Error) => void (answer = () => Promise.reject(error))
const works = () => void (answer = async () => ['Bob'])

beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
  start = Date.now()
  asked = []
  works()
})
afterEach(() => {
  // The line and the phone's state outlast a test, so both are put back. The hooks are unmounted
  // first, so that the line's return sets off no reading.
  cleanup()
  act(() => onlineManager.setOnline(true))
  app.state = 'active'
  vi.useRealTimers()
})

test.each([
  ['a broken line', offline, [0, 10, 20, 30]],
  ['a fault of the server', answered(503), [0, 10, 20, 30]],
  ['a session that is still being renewed', answered(401), [0, 10, 20, 30]],
  ['a call for patience', answered(429), [0, 10, 20, 30]],
  ['a refusal, which is an answer', answered(403), [0]],
])('%s: however many rows and visits there are, readings go out at %j', async (_, error, times) => {
  fails(error)
  // Twelve visits of three seconds make 36 seconds, with sixty rows in all. After a failure one
  // reading follows every ten seconds, and the one due at 40 falls outside.
  for (let visits = 0; visits < 12; visits += 1) {
    const { unmount } = visit(5)
    await pass(2900)
    unmount()
    await pass(100)
  }
  expect(asked.map(Math.round)).toEqual(times)
})

test('what was known before is read again after a failure just as well, and stays on show', async () => {
  visit()
  await pass(0)
  fails(offline)
  await act(() => readAgain(KEY))
  for (let visits = 0; visits < 7; visits += 1) {
    const { result, unmount } = visit(5)
    expect(result.current[0]!.data).toEqual(['Bob'])
    await pass(3000)
    unmount()
  }
  // The second 0 is readAgain, right after the first reading. From there the visits cover 21
  // seconds, enough for the readings at 10 and 20.
  expect(asked.map(Math.round)).toEqual([0, 0, 10, 20])
})

test('a page that opens ten seconds after the failure or later knows what is missing, and reads at once', async () => {
  fails(offline)
  const { unmount } = visit()
  // The page closes at 8 seconds, before a repeat is due, and the next one opens at 15 with the
  // failure still in the cache.
  await pass(8000)
  unmount()
  await pass(7000)
  works()
  const { result } = visit()
  // A failed reading counts as fetched, so the page can tell data that is missing from data that
  // was not asked for yet.
  expect(result.current[0]).toMatchObject({ isFetched: true, data: undefined })
  await pass(10)
  expect(result.current[0]!.data).toEqual(['Bob'])
})

const goOffline = () => act(() => onlineManager.setOnline(false))
const returnOfLine = () => act(() => onlineManager.setOnline(true))

test('when the line returns, what failed is read at once, and nothing else', async () => {
  const others = vi.fn(async () => 1)
  renderHook(() => useQuery({ queryKey: ['known'], queryFn: others }), inCache)
  fails(offline)
  goOffline()
  visit()
  await pass(3000)
  works()
  returnOfLine()
  await pass(0)
  // The reading at 3 is the return of the line. The query that had succeeded stays at its one
  // call.
  expect([asked, queryClient.getQueryData(KEY), others.mock.calls.length]).toEqual([[0, 3], ['Bob'], 1])
})

test('a reading under way is waited for, not sent twice, by whoever presses "Try again" quickly', async () => {
  fails(offline)
  visit()
  await pass(1000)
  let come = (_: string[]) => {}
  answer = () => new Promise((resolve) => (come = resolve))
  const ends = vi.fn()
  void readFailedAgain().then(ends)
  await pass(100)
  void readFailedAgain()
  await pass(100)
  // The second press added no reading, and the first has not ended, since its reading is still
  // open.
  expect([asked, ends.mock.calls.length]).toEqual([[0, 1], 0])
  come(['Bob'])
  await pass(0)
  expect([queryClient.getQueryData(KEY), ends.mock.calls.length]).toEqual([['Bob'], 1])
})

test('a prompt of the system that stays for long costs the phone next to nothing', async () => {
  fails(offline)
  const { rerender } = visit(5)
  await pass(1000)
  app.state = 'inactive'
  await pass(20_000)
  rerender()
  // A refetch timer asks isFocused at each tick. Fewer than 100 calls in ten seconds means under
  // 20 for each of the five rows, so no timer may spin while the app is inactive.
  const ticks = vi.spyOn(focusManager, 'isFocused')
  await pass(10_000)
  expect(ticks.mock.calls.length).toBeLessThan(100)
  ticks.mockRestore()
})

test('in the background nothing is read, whatever returns', async () => {
  fails(offline)
  goOffline()
  visit()
  await pass(1000)
  app.state = 'background'
  returnOfLine()
  await pass(60_000)
  // Neither the return of the line nor the minute after it led to a second reading; coming to the
  // front does so below.
  expect(asked).toEqual([0])
  works()
  app.state = 'active'
  await pass(0)
  expect(queryClient.getQueryData(KEY)).toEqual(['Bob'])
})
