import { act } from '@testing-library/react'
import { expect, vi } from 'vitest'
import { queryClient } from '@/api/query-client'

/** Lets played time go by, and draws what it brings. */
export const pass = (ms = 0) => act(() => vi.advanceTimersByTimeAsync(ms))

const answered = () => act(() => vi.waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0)))

/** Waits until every call to the backend has its answer, and draws it. What is drawn may ask again. */
export async function settled(): Promise<void> {
  await answered()
  await answered()
}
