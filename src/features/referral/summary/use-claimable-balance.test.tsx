// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inCache } from '@/testing/in-cache'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const { REFERRAL_ME_QUERY_KEY, useClaimableBalance } = await import('..')

const ME = 'GET /referral/me'
const CHAIN = 'GET /referral/me/onchain/claimable'
const record = (claimable?: string) => ({ currency: 'USDC', ...(claimable && { balancesBaseUnits: { claimable } }) })

test.each([
  ['the record', ME, record],
  ['the chain', CHAIN, (claimable: string) => ({ exists: true, claimable })],
])('money that was just claimed is not offered again while %s is read anew', async (_, source, answer) => {
  queryClient.clear()
  startBackend({ [ME]: record(), [source]: answer('1234567') })
  const { result } = renderHook(useClaimableBalance, inCache)
  await waitFor(() => expect(result.current).toMatchObject({ claimable: '1.23', canClaim: true }))

  let arrive = (_: unknown) => {}
  backend.answers[source] = () => new Promise((resolve) => void (arrive = resolve))
  act(() => void queryClient.invalidateQueries({ queryKey: REFERRAL_ME_QUERY_KEY }))
  await waitFor(() => expect(result.current).toMatchObject({ claimable: null, canClaim: false }))
  arrive(answer('0'))
  await waitFor(() => expect(result.current).toMatchObject({ claimable: '0.00', canClaim: false }))
})
