// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, type CardBalance, type Portfolio, type PortfolioBalance } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { getPortfolioData } from '@/features/portfolio'
import { formatBalanceParts } from '@/money'
import { connectMainCurrency } from '@/money/main-currency'
import { inCache } from '@/testing/in-cache'
import { breakdownOf, totalUsd } from './breakdown'
import { useBalance } from './use-balance'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const worth = (token: string, marketValueUsd?: string): PortfolioBalance => ({ token, amount: '1000000', decimals: 6, marketValueUsd })
const portfolioOf = (totalMarketValueUsd: string, ...balances: PortfolioBalance[]): Portfolio => ({ balances, totalMarketValueUsd })
const card = (spendingPower: number): CardBalance => ({ spendingPower, creditLimit: 0 })

const full = portfolioOf('1810', worth('USDC', '1250.5'), worth('EURC', '216'), worth('SOL', '300'), worth('GOLD', '37.5'), worth('PEBBLE'), worth('PLUME', '6'))

test.each<[string, Portfolio | undefined, CardBalance | undefined, string, string]>([
  ['a full life', full, card(10000), '1910', 'cash 1466.5, investments 343.5, spending 100, savings 0'],
  ['nothing known', undefined, undefined, '0', 'cash 0, savings 0, investments 0, spending 0'],
  ['the card alone', undefined, card(1), '0.01', 'spending 0.01, cash 0, savings 0, investments 0'],
  ['a debt on the card', portfolioOf('5', worth('USDC', '5')), card(-900), '5', 'cash 5, savings 0, investments 0, spending 0'],
  ['parts that binary fractions would miss', portfolioOf('0.3', worth('EURC', '0.1'), worth('SOL', '0.2')), undefined, '0.3', 'investments 0.2, cash 0.1, savings 0, spending 0'],
])('total and parts of %s', (_, portfolio, cardBalance, total, parts) => {
  expect(totalUsd(portfolio, cardBalance)).toBe(total)
  expect(breakdownOf(portfolio, cardBalance).map(({ key, amountUsd }) => `${key} ${amountUsd}`).join(', ')).toBe(parts)
  // The portfolio's screens add up the holdings, and must come to the same sum.
  expect(getPortfolioData(portfolio ?? null, cardBalance, []).total.amount).toBe(total)
})

const refused = new ApiError(500, 'Our side had a problem.', null)
const rate = { data: undefined as { rate: number } | undefined }
const european = { data: { nationality: 'gr' } }

/** Long enough for a second try, too short for a poll. */
const settled = () => act(() => vi.advanceTimersByTimeAsync(2000))
const readAgain = async () => {
  void queryClient.refetchQueries()
  await settled()
}
const show = () => renderHook(useBalance, inCache)

beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
})
afterEach(() => void vi.useRealTimers())

test('a total that never came is not zero, and one that came stays', async () => {
  startBackend({ 'GET /portfolio': refused, 'GET /cards': [{ id: 'a' }], 'GET /cards/balance': card(2550) })
  const { result } = show()
  await settled()
  expect(result.current).toMatchObject({ isLoading: true, breakdown: [{ key: 'spending', value: '$25.5' }, {}, {}, {}] })

  backend.answers = { ...backend.answers, 'GET /portfolio': portfolioOf('0', worth('SOL', '4')), 'GET /cards/balance': refused }
  await readAgain()
  expect(result.current).toMatchObject({ isLoading: false, total: { amount: '29.5', currency: 'USD' } })

  backend.answers['GET /portfolio'] = refused
  await readAgain()
  expect(result.current).toMatchObject({ isLoading: false, total: { amount: '29.5' } })
})

test('sums are made in dollars and become euros last; until the rate comes, they stay dollars', async () => {
  const disconnect = connectMainCurrency({ useMe: () => european, useEurUsdRate: () => rate, readMe: () => european.data, readEurUsdRate: () => rate.data })
  startBackend({ 'GET /portfolio': portfolioOf('0', worth('SOL', '1000'), worth('BTC', '234.5')), 'GET /cards': [] })
  const { result, rerender } = show()
  await settled()
  // The figure follows the main currency, the parts the one that is shown.
  expect(formatBalanceParts(result.current.total.amount, 'USD')).toMatchObject({ whole: '1.234', cents: ',50' })
  expect(result.current.breakdown[0]).toEqual({ key: 'investments', value: '$1,234.5' })

  rate.data = { rate: 1.25 }
  rerender()
  expect(result.current).toMatchObject({ total: { amount: '987.6', currency: 'EUR' }, breakdown: [{ value: '987,6\u00a0€' }, {}, {}, {}] })
  disconnect()
})
