// @vitest-environment jsdom
import { QueryClient, QueryClientProvider } from '@tanstack/react-query'
import { act, cleanup, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { checkUsernameAvailable } from './users'
import { sanitizeUlveraTagInput } from '@/ui/tag/tag-rules'
import { useUlveraTagAvailability } from './use-tag-availability'

vi.mock('./users', async (original) => ({ ...(await original<object>()), checkUsernameAvailable: vi.fn() }))

/** Each answer takes 300 ms. "bob" is taken, and "down" never answers. */
const answer = async (tag: string) => {
  await new Promise((resolve) => setTimeout(resolve, 300))
  if (tag === 'down') throw new Error('No connection')
  return tag !== 'bob'
}
const asked = () => vi.mocked(checkUsernameAvailable).mock.calls.splice(0).flat()
/** In steps, since a hook draws only after each. */
async function pass(ms: number) {
  for (let step = 0; step < ms; step += 10) await act(() => vi.advanceTimersByTimeAsync(10))
}

function typing(first: string, own?: string) {
  const cache = new QueryClient({ defaultOptions: { queries: { staleTime: Infinity, retry: 1, retryDelay: 10 } } })
  const wrapper = ({ children }: { children: ReactNode }) => <QueryClientProvider client={cache}>{children}</QueryClientProvider>
  const { result, rerender } = renderHook((tag: string) => useUlveraTagAvailability(tag, own), { initialProps: first, wrapper })
  return { type: rerender, state: () => result.current }
}

beforeEach(() => {
  vi.useFakeTimers()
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
  await pass(450)
  expect(state()).toBe('unavailable')
  type('bobby')
  expect(state()).toBe('checking')
  await pass(150)
  // The answer to "bobby" is under way while the person types on.
  type('bobbys')
  await pass(260)
  expect(state()).toBe('checking')
  await pass(300)
  expect(state()).toBe('available')
  expect(asked()).toEqual(['bob', 'bobby', 'bobbys'])

  type('bob')
  expect(state()).toBe('checking')
  await pass(110)
  expect(state()).toBe('unavailable')
  expect(asked()).toEqual([])
})

test("one's own tag is free at once, and nobody is asked about it", async () => {
  const { type, state } = typing(' ADA', 'Ada ')
  expect(state()).toBe('available')
  await pass(500)
  type('a')
  await pass(500)
  expect(asked()).toEqual([])
})

test('a check that fails twice lets the person go on', async () => {
  const { state } = typing('down')
  await pass(350)
  expect(state()).toBe('checking')
  await pass(400)
  expect(state()).toBe('available')
  expect(asked()).toEqual(['down', 'down'])
})

test.each([
  ['@Ada Lovelace!', 'adalovelace'],
  ['Ωμέγα_é-7', '_7'],
  ['abcdefghijklmnopqrst', 'abcdefghijklmno'],
])('%s becomes the tag %s', (text, tag) => {
  expect(sanitizeUlveraTagInput(text)).toBe(tag)
})
