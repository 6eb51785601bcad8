// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { backend, startBackend } from '@/api/client/fake-backend'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { useConsole } from './use-console'
import type { WithdrawalVote } from './vote-items'

// Vitest lifts these calls above the imports, so `useConsole` already meets the fakes when it
// loads.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

test('whoever closes the drawer before a rejection has failed still hears of it', async () => {
  // The executor of a promise runs at once, so `refuse` is the real one by the next line, and the
  // test decides when the request ends.
  let refuse = () => {}
  const answer = new Promise((end) => (refuse = () => end(new Error('No answer'))))
  startBackend({ 'POST /admin/onchain/withdrawals/w1/votes': () => answer })
  const { result } = renderHook(useConsole, inCache)
  const rejection = () => result.current.rejection
  act(() => rejection().open({ kind: 'withdrawal', withdrawalId: 'w1' } as WithdrawalVote))
  act(() => rejection().confirm())
  // The reason is still empty, so nothing may be sent. The single POST at the end proves it.
  expect(result.current.error).toContain('at least 10 characters')
  // Trimmed, 17 characters are left, which is enough.
  act(() => rejection().type('  Nobody knows why. '))
  act(() => rejection().confirm())
  await waitFor(() => expect(result.current.busy).toBe(true))
  act(() => rejection().close())
  expect(result.current.error).toBeNull()
  refuse()
  await settled()
  // The late failure sets the message that `close` had cleared, but must not bring the drawer
  // back.
  expect([result.current.error, rejection().target]).toEqual(['Your vote was not recorded. Try again.', null])
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toEqual(['POST /admin/onchain/withdrawals/w1/votes {"decision":"reject","reason":"Nobody knows why."}'])
})
