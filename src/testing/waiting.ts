import { act } from '@testing-library/react'
import { expect, vi } from 'vitest'
import { queryClient } from '@/api/query-client'

/** Lets played time go by, and draws what it brings. */
export const pass = (ms = 0) => act(() => vi.advanceTimersByTimeAsync(ms))

/** A test may play the time. */
const { setTimeout: later } = globalThis

const answered = () =>
  act(async () => {
    await vi.waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0))
    // The cache tells its news a turn later.
    await new Promise((resolve) => later(resolve))
  })

/** Waits until every call to the backend has its answer, and draws it. What is drawn may ask again, and so may what that brings. */
export async function settled(): Promise<void> {
  for (let round = 0; round < 4; round += 1) await answered()
}
