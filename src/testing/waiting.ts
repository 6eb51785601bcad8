import { act } from '@testing-library/react'
import { expect, vi } from 'vitest'
import { queryClient } from '@/api/query-client'

/** Lets played time go by, and draws what it brings. */
export const pass = (ms = 0) => act(() => vi.advanceTimersByTimeAsync(ms))

/** Waits until every call to the backend has its answer, and draws it. */
export const settled = () => act(() => vi.waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0), 3000))
