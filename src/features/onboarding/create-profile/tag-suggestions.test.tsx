// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useUlveraTagAvailability } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'
import { useTagSuggestions } from './use-tag-suggestions'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

afterEach(() => vi.useRealTimers())

// An empty tag turns suggestions on, and 'anna' is itself a candidate for the name Anna Stone, so
// its check is already under way when it gets typed.
test('whoever types a tag that is just being checked as a suggestion waits no longer for a silent service', async () => {
  vi.useFakeTimers()
  // This promise stays pending, like a service that does not answer.
  startBackend({ 'GET /usernames/check/anna': () => new Promise(() => {}) })
  const { result, rerender } = renderHook(
    (tag: string) => {
      useTagSuggestions(tag, 'Anna', 'Stone', tag === '')
      return useUlveraTagAvailability(tag)
    },
    { ...inCache, initialProps: '' },
  )
  // Gives the suggestions time to send their checks first.
  await pass(1000)
  rerender('anna')
  await pass(500)
  expect(result.current).toBe('checking')
  // By 11.5 seconds after typing, the silence has to count as available.
  await pass(11_000)
  expect(result.current).toBe('available')
})
