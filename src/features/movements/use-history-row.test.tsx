// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { cleanUpSession } from '@/session/session-end'
import { inCache } from '@/testing/in-cache'
import { movement } from './fake-movement'
import { useHistoryRow } from './use-history-row'

// The factory imports the fake itself, since vi.mock is lifted above the imports of the file.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

// The card's addresses outlive the query cache, as the last test shows, so the session has to end
// for a test to start without them.
beforeEach(cleanUpSession)

test('rows learn later what was not known at first, and are made anew only then', async () => {
  // Holds back the answer about the addresses until the test gives it, so that rows can be seen
  // before and after.
  let tellAddresses = (_: object) => {}
  startBackend({
    'GET /cards': [{ id: 'c1' }],
    'GET /cards/collateral': () => new Promise((resolve) => (tellAddresses = resolve)),
    'GET /tokens': [{ symbol: 'GOLD', name: 'Gold', decimals: 6, iconUrl: 'gold.png' }],
    'GET /portfolio': { balances: [{ token: 'SOL', amount: '1', decimals: 9, priceUsd: '150' }], totalMarketValueUsd: '0', solanaAddress: 'K' },
  })
  const { result } = renderHook(useHistoryRow, inCache)
  const toCard = movement({ counterpartyAddress: 'DepositAddressOfTheCard' })
  expect(result.current(toCard).title).toBe('Sent')
  // The amount rests on the price of 150 in the portfolio, so it can be right only after that
  // answer has come.
  await waitFor(() => expect(result.current(movement({ token: 'SOL' })).amount).toBe('300'))
  await waitFor(() => expect(result.current(movement({ type: 'swap', token: 'GOLD' })).tokens[0]?.logoUrl).toBe('gold.png'))

  await act(async () => tellAddresses({ depositAddress: 'DepositAddressOfTheCard' }))
  await waitFor(() => expect(result.current(toCard).title).toBe('Move to Spending Balance'))

  // The refetch brings an equal portfolio. The row function stays the same only if the data keeps
  // its identity, and a new one would make lists build their rows again for nothing.
  const before = result.current
  await act(() => queryClient.refetchQueries({ queryKey: ['portfolio'] }))
  expect(result.current).toBe(before)
})

test('while a first card does not tell its addresses, what went to it went to no stranger', async () => {
  // Mounts a new hook at each call, so the title comes from what is known at that moment and not
  // from an earlier render.
  const titleOf = () => renderHook(useHistoryRow, inCache).result.current(movement({ counterpartyAddress: 'DepositAddressOfTheCard' })).title
  startBackend({ 'GET /cards': [] })
  // Without a card the address can be no card's, so its shortened form may serve as the title.
  await waitFor(() => expect(titleOf()).toBe('Depo…Card'))
  startBackend({ 'GET /cards': [{ id: 'c1' }], 'GET /cards/collateral': new ApiError(503, '', null) })
  await act(() => queryClient.refetchQueries({ queryKey: ['cards'] }))
  // Now there is a card, but its addresses are unknown. This address could be one of them, so the
  // title names nobody.
  expect(titleOf()).toBe('Sent')
})

test('what went to the card keeps its name while the card’s service is down, until the person leaves', async () => {
  const titleOf = () => renderHook(useHistoryRow, inCache).result.current(movement({ counterpartyAddress: 'DepositAddressOfTheCard' })).title
  startBackend({ 'GET /cards': [{ id: 'c1' }], 'GET /cards/collateral': { depositAddress: 'DepositAddressOfTheCard', proxyAddress: 'Proxy' } })
  await waitFor(() => expect(titleOf()).toBe('Move to Spending Balance'))

  const down = new ApiError(503, '', null)
  startBackend({ 'GET /cards': down, 'GET /cards/collateral': down })
  // With the cache empty and both requests failing, the title can come only from addresses
  // remembered outside the cache.
  queryClient.clear()
  expect(titleOf()).toBe('Move to Spending Balance')
  cleanUpSession()
  // The service is still down, so the plain title shows that the end of the session made the
  // addresses forgotten.
  expect(titleOf()).toBe('Sent')
})
