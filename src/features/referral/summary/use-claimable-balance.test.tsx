// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'

// Vitest lifts both mocks above the imports, so the feature loaded below gets the fakes for the
// wallet service and for HTTP.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const { REFERRAL_ME_QUERY_KEY, useClaimableBalance } = await import('..')

beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

const ME = 'GET /referral/me'
const CHAIN = 'GET /referral/me/onchain/claimable'
/**
 * Without an argument the record carries no balances, so its claimable is null and the hook asks
 * the chain.
 */
const record = (claimable?: string) => ({ currency: 'USDC', ...(claimable && { balancesBaseUnits: { claimable } }) })

// The same story is told for both sources, since the hook watches a different query in each.
test.each([
  ['the record', ME, record],
  ['the chain', CHAIN, (claimable: string) => ({ exists: true, claimable })],
])('money that was just claimed is not offered again until %s has been read anew', async (_, source, answer) => {
  queryClient.clear()
  // In the first case source equals ME, so the later entry replaces the bare record. In the second
  // both entries stay.
  startBackend({ [ME]: record(), [source]: answer('1234567') })
  const { result } = renderHook(useClaimableBalance, inCache)
  await pass(100)
  expect(result.current).toMatchObject({ claimable: '1.23', canClaim: true })

  // The reading is invalidated while its source fails, so it stays marked as outdated. The hook
  // must then give null, although 1.23 is still in the cache.
  backend.answers[source] = new Error('No answer')
  void queryClient.invalidateQueries({ queryKey: REFERRAL_ME_QUERY_KEY })
  await pass(5000)
  expect(result.current).toMatchObject({ claimable: null, canClaim: false })

  // Nothing here asks again: a repeated try within the next ten seconds has to fetch the new
  // figure. Zero is then known, hence '0.00' and not null, but still not claimable.
  backend.answers[source] = answer('0')
  await pass(10_000)
  expect(result.current).toMatchObject({ claimable: '0.00', canClaim: false })
})
