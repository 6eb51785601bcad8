// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { newestFirst } from '@/features/movements'
import { inCache } from '@/testing/in-cache'
import { useAllMovements } from './use-all-movements'

// Vitest lifts this above the imports, so the factory has to load the fake backend itself.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

// The client is shared by all tests here, and cached answers of one would otherwise reach the
// next.
beforeEach(() => queryClient.clear())

const portfolio = { balances: [], totalMarketValueUsd: '0', solanaAddress: 'K' }

// Looking up the plain id `twin` would find the payout of 5 both times, so the rows need ids of
// their own. The only card is canceled, yet its payment has to be the third movement.
test('each of two movements with one id opens itself, and what was paid with a closed card stays', async () => {
  const payout = { id: 'twin', type: 'off_ramp', status: 'completed', amount: '5', token: 'USDC', createdAt: '2025-07-03T14:05:00.000Z' }
  startBackend({
    'GET /portfolio': portfolio,
    'GET /portfolio/history': [],
    'GET /fiat/transactions': [payout, { ...payout, amount: '7' }],
    'GET /cards': [{ id: 'c1', type: 'virtual', status: 'canceled', last4: '4821', expirationMonth: '3', expirationYear: '2029' }],
    'GET /cards/transactions?limit=100': [{ id: 'spend', type: 'spend', status: 'completed', amount: 1390, authorizedAt: '2025-07-04T14:05:00.000Z' }],
  })
  const { result } = renderHook(() => useAllMovements(), inCache)
  await act(() => vi.waitFor(() => expect(result.current.movements).toHaveLength(3)))
  // Opens by the row's id, as a list does, and reads `result.current` after `act`, when the hook
  // has rendered again.
  const open = (place: number) => {
    act(() => result.current.onOpen(result.current.movements[place]!.toRow().id))
    return result.current.opened
  }
  expect([open(0), open(1), open(2)]).toMatchObject([{ item: { amount: '5' } }, { item: { amount: '7' } }, { transaction: { id: 'spend' } }])
})

// Each id is also the day, and each list has its undated record between two dated ones. A
// comparison that called undated records equal to all others could leave the days out of order
// around them.
test('movements without a time leave the others in their order, and come last', async () => {
  const movement = { type: 'deposit', status: 'completed', amount: '5', token: 'USDC' }
  const dated = (id: string, day: number) => ({ ...movement, id, createdAt: `2025-07-0${day}T14:05:00.000Z` })
  startBackend({
    'GET /portfolio/history': [dated('2', 2), { ...movement, id: 'on the chain' }, dated('4', 4)],
    'GET /fiat/transactions': [dated('1', 1), { ...movement, id: 'at the bank' }, dated('3', 3)],
    'GET /cards': [],
  })
  const { result } = renderHook(() => useAllMovements(), inCache)
  await act(() => vi.waitFor(() => expect(result.current.movements).toHaveLength(6)))
  // A copy is sorted, because `sort` would reorder the hook's own array.
  expect([...result.current.movements].sort(newestFirst).map(({ item }) => item!.id)).toEqual(['4', '3', '2', '1', 'on the chain', 'at the bank'])
})

test('movements are made anew only when there is news', async () => {
  startBackend({
    'GET /portfolio/history': [{ id: 'deposit', type: 'deposit', status: 'completed', amount: '5', token: 'USDC', createdAt: '2025-07-03T14:05:00.000Z' }],
    'GET /portfolio': portfolio,
    'GET /cards': [{ id: 'c1', type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029' }],
    'GET /cards/transactions?limit=100': [{ id: 'spend', type: 'spend', status: 'pending', amount: 1390, authorizedAt: '2025-07-04T14:05:00.000Z' }],
  })
  const { result } = renderHook(() => useAllMovements(), inCache)
  const readAgain = () => act(() => queryClient.refetchQueries())
  await act(() => vi.waitFor(() => expect(result.current.movements).toHaveLength(2)))
  // One repeated read comes before the array is remembered, so that changes from the first loading
  // are not measured.
  await readAgain()

  const before = result.current.movements
  const asked = backend.asked.length
  await readAgain()
  // Proves that the backend was asked again; otherwise the same array could merely mean that
  // nothing was read.
  expect(backend.asked.length).toBeGreaterThan(asked)
  expect(result.current.movements).toBe(before)

  // Now an answer does differ: the card payment is gone and only the deposit is left.
  backend.answers['GET /cards/transactions?limit=100'] = []
  await readAgain()
  await vi.waitFor(() => expect(result.current.movements).toHaveLength(1))
})
