// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { queryClient } from '@/api/query-client'
import { deleteCachedFiles } from '@/platform/cached-files'
import * as sharing from '@/platform/shared-files'
import { cleanUpSession } from '@/session/session-end'
import { phone } from '@/testing/phone'
import { shareStatement, statementQueryOptions } from './statement-file'
import { monthPeriod } from './statement-period'

/**
 * Takes the place of fetch. The signal is in its type so that a test can check whether a request
 * was aborted.
 */
const download = vi.hoisted(() => vi.fn<(url: string, init: { signal: AbortSignal }) => Promise<Response>>())
// Without this the download would need a session token before it reached fetch.
vi.mock('@/api/client/session-token', () => ({ waitForFreshToken: async () => {}, authHeaders: () => ({}) }))
vi.stubGlobal('fetch', download)

const march = monthPeriod(new Date(2025, 2, 1))
const files = () => Object.keys(phone().cachedFiles)
const read = () => queryClient.fetchQuery(statementQueryOptions(march))
const statement = async () => new Response('%PDF')

// The query client and the phone's files are shared between tests. A loaded month never goes
// stale, so without clearing, the next test would get it from the cache and download nothing.
beforeEach(() => {
  queryClient.clear()
  deleteCachedFiles('')
  download.mockReset().mockImplementation(statement)
})

test('a month is read once and saved under its name; what failed is read anew', async () => {
  download.mockResolvedValueOnce(new Response('', { status: 404 }))
  await expect(read()).rejects.toThrow('404')
  expect(files()).toEqual([])
  // The second read comes from the cache. The two downloads counted below are the 404 and the one
  // that succeeded.
  expect(await read()).toBe(await read())
  expect(download).toHaveBeenCalledTimes(2)
  expect(download.mock.lastCall?.[0]).toMatch(/\/cards\/statements\/2025\/3$/)
  expect(files()).toEqual(['statement_2025_03.pdf'])
})

test('a silent month is given up after a minute, and nothing that comes later is written', async () => {
  vi.useFakeTimers()
  // This promise never settles and ignores the abort signal, so the rejection has to come from the
  // time limit and not from fetch.
  download.mockReturnValueOnce(new Promise(() => {}))
  // Attached before the clock moves, so that the rejection already has a handler when it happens.
  const failure = expect(read()).rejects.toThrow('Network request failed')
  await vi.advanceTimersByTimeAsync(60_000)
  await failure
  vi.useRealTimers()
  expect(download.mock.lastCall?.[1].signal.aborted).toBe(true)
  expect(files()).toEqual([])
  // The attempt given up does not block a new one: the same month can be read and saved
  // afterwards.
  await read()
  expect(files()).toHaveLength(1)
})

test('a file that the system has deleted is read again before it is shared', async () => {
  const shareFile = vi.spyOn(sharing, 'shareFile')
  const saved = await read()
  await shareStatement(march, saved, 'Card statement')
  expect(download).toHaveBeenCalledTimes(1)
  deleteCachedFiles('')
  await shareStatement(march, saved, 'Card statement')
  expect(download).toHaveBeenCalledTimes(2)
  expect(files()).toEqual(['statement_2025_03.pdf'])
  // Both shares receive the same address, because the file's name depends on nothing but the year
  // and month.
  expect(shareFile.mock.calls.map(([file]) => file)).toEqual([saved, saved])

  deleteCachedFiles('')
  // If the missing file cannot be fetched again, the error reaches the caller and the share sheet
  // is not opened a third time.
  download.mockRejectedValueOnce(new TypeError('Network request failed'))
  await expect(shareStatement(march, saved, 'Card statement')).rejects.toThrow('Network')
  expect(shareFile).toHaveBeenCalledTimes(2)
})

test('a sign-out leaves no statement behind, not even one that is still on its way', async () => {
  await read()
  expect(files()).toHaveLength(1)
  cleanUpSession()
  expect(files()).toEqual([])

  // Keeps the response back until the test calls arrive, so that the sign-out can fall in the
  // middle of the download.
  let arrive = (_: Response) => {}
  download.mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)))
  // Whether this read resolves or rejects does not matter here; the files left behind do.
  const late = read().catch(() => {})
  // The sign-out must wait until the download has begun. saveStatement notes the session at its
  // start, and one begun after the sign-out would belong to the new session and keep its file.
  await vi.waitFor(() => expect(download).toHaveBeenCalledTimes(2))
  cleanUpSession()
  arrive(await statement())
  await late
  await vi.waitFor(() => expect(files()).toEqual([]))
})
