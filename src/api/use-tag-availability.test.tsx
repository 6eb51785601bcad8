// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { sanitizeUlveraTagInput } from '@/ui/tag/tag-rules'
import { queryClient, readFailedAgain } from './query-client'
import { checkUsernameAvailable } from './users'
import { useUlveraTagAvailability } from './use-tag-availability'

// Only the check is replaced. The hook also takes `usernameCheckQueryKey` from this module, so the
// rest has to stay real.
vi.mock('./users', async (original) => ({ ...(await original<object>()), checkUsernameAvailable: vi.fn() }))

/** Each answer takes 300 ms. "bob" is taken, the check of "down" fails, and that of "silent" never ends. */
const answer = async (tag: string) => {
  // Nothing settles this promise, so only the hook's own time limit can end such a try.
  if (tag === 'silent') return new Promise<never>(() => {})
  await new Promise((resolve) => setTimeout(resolve, 300))
  if (tag === 'down') throw new Error('No connection')
  return tag !== 'bob'
}
/**
 * `splice` empties the record while reading it, so each call tells only the tags asked about since
 * the last one.
 */
const asked = () => vi.mocked(checkUsernameAvailable).mock.calls.splice(0).flat()
/** In steps, since a hook draws only after each. */
async function pass(ms: number) {
  for (let step = 0; step < ms; step += 10) await act(() => vi.advanceTimersByTimeAsync(10))
}

function typing(first: string, own?: string) {
  const { result, rerender } = renderHook((tag: string) => useUlveraTagAvailability(tag, own), { initialProps: first, ...inCache })
  return { type: rerender, state: () => result.current }
}

// The query client is shared by all tests here. Without clearing it, an answer cached by one test
// would spare the next its request.
beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
  vi.mocked(checkUsernameAvailable).mockReset().mockImplementation(answer)
})
afterEach(() => {
  cleanup()
  vi.useRealTimers()
})

test('no answer ever stands beside another tag', async () => {
  const { type, state } = typing('bo')
  expect(state()).toBe('idle')
  type('bob')
  expect(state()).toBe('checking')
  // Long enough for the typing delay and the 300 ms of the answer together.
  await pass(450)
  expect(state()).toBe('unavailable')
  type('bobby')
  expect(state()).toBe('checking')
  await pass(150)
  // The answer to "bobby" is under way while the person types on.
  type('bobbys')
  // The answer to "bobby" arrives within this time, but the hook already looks at "bobbys", whose
  // own answer is still on its way.
  await pass(260)
  expect(state()).toBe('checking')
  await pass(300)
  expect(state()).toBe('available')
  expect(asked()).toEqual(['bob', 'bobby', 'bobbys'])

  // The answer for "bob" is cached, yet "checking" shows until the typed text has settled. After
  // that the cached answer counts and no request goes out.
  type('bob')
  expect(state()).toBe('checking')
  await pass(110)
  expect(state()).toBe('unavailable')
  expect(asked()).toEqual([])
})

test("one's own tag is free at once, and nobody is asked about it", async () => {
  // Both sides are trimmed and put in lower case, so " ADA" and "Ada " are the same tag. The later
  // "a" is too short to be asked about.
  const { type, state } = typing(' ADA', 'Ada ')
  expect(state()).toBe('available')
  await pass(500)
  type('a')
  await pass(500)
  expect(asked()).toEqual([])
})

// Two tries of "silent" last 5000 ms each, so at 10,500 ms the check still runs and by 11,500 ms
// it has been given up. "down" fails after 300 ms a try; the rest of its time is the typing delay
// and the wait between tries.
test.each([
  ['down', 2000],
  ['silent', 11_500],
])('after two tries that bring no answer the person goes on with "%s", and is not held up again', async (tag, ms) => {
  const { state } = typing(tag)
  await pass(ms - 1000)
  expect(state()).toBe('checking')
  await pass(1000)
  expect(state()).toBe('available')
  // A whole minute brings no third try, since the hook sets no refetch interval.
  await pass(60_000)
  expect(asked()).toEqual([tag, tag])
  void readFailedAgain()
  // Shorter than the 300 ms that an answer takes, so the new check is still under way. The state
  // stays "available" because the query has no data but was fetched before.
  await pass(200)
  expect([asked(), state()]).toEqual([[tag], 'available'])
})

test.each([
  ['@Ada Lovelace!', 'adalovelace'],
  ['Ωμέγα_é-7', '_7'],
  ['abcdefghijklmnopqrst', 'abcdefghijklmno'],
])('%s becomes the tag %s', (text, tag) => {
  // Lower-case Latin letters, digits and the underscore remain, and the result is cut at 15
  // characters.
  expect(sanitizeUlveraTagInput(text)).toBe(tag)
})
