// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startBackend } from '@/api/client/fake-backend'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { useAdminVoteQueue } from './use-vote-queue'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

test('while nobody knows who is an operator, the queue is not empty but unread', async () => {
  // The roles come before the lists: while they are unread, `useVoteList` reports their state and
  // not that of its own query.
  startBackend({ 'GET /referral/me/roles': new Error('refused') })
  const { result } = renderHook(() => useAdminVoteQueue(), inCache)
  expect(result.current).toMatchObject({ votes: [], isLoading: true, isError: false })
  // With the roles refused, all three lists count as failed. Otherwise an operator would take the
  // empty queue for one without votes.
  await settled()
  expect(result.current).toMatchObject({ votes: [], isLoading: false, isError: true })
})
