// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, useEurUsdRate, type CardBalance, type Portfolio, type PortfolioBalance } from '@/api'
import { backend, silent, startBackend } from '@/api/client/fake-backend'
import { getCachedEurUsdRate } from '@/api/eur-usd-rate'
import { queryClient } from '@/api/query-client'
import { getPortfolioData, type CardMoney } from '@/features/portfolio'
import { formatBalanceParts } from '@/money'
import { connectMainCurrency } from '@/money/main-currency'
import { inCache } from '@/testing/in-cache'
import { breakdownOf, totalUsd } from './breakdown'
import { useBalance } from './use-balance'

// Requests end at the fake backend, whose answers a test may change midway.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * With 6 decimals the amount is exactly one token, so its price and its market value are the same
 * number.
 */
const worth = (token: string, marketValueUsd?: string): PortfolioBalance => ({ token, amount: '1000000', decimals: 6, marketValueUsd })
/**
 * The total is given by hand and not added up. Several tests pass 0 and still expect the sum of
 * the holdings.
 */
const portfolioOf = (totalMarketValueUsd: string, ...balances: PortfolioBalance[]): Portfolio => ({ balances, totalMarketValueUsd })
/**
 * Spending power is in cents: 2550 shows as $25.5.
 */
const card = (spendingPower: number): CardBalance => ({ spendingPower, creditLimit: 0 })

/**
 * Cash is 1250.5 + 216 = 1466.5 and investments are 300 + 37.5 + 6 = 343.5, together 1810. PEBBLE
 * has no price and adds nothing.
 */
const full = portfolioOf('1810', worth('USDC', '1250.5'), worth('EURC', '216'), worth('SOL', '300'), worth('GOLD', '37.5'), worth('PEBBLE'), worth('PLUME', '6'))

// Equal amounts keep the order in which breakdownOf lists them, as the sort is stable. A part of 0
// is still known and stands before null and undefined. A debt of 900 counts as 0 and does not
// lower the total, and 0.1 + 0.2 must give exactly 0.3.
test.each<[string, Portfolio, CardMoney, string, string]>([
  ['a full life', full, card(10000), '1910', 'cash 1466.5, investments 343.5, spending 100, savings 0'],
  ['a life without a card', full, undefined, '1810', 'cash 1466.5, investments 343.5, savings 0, spending 0'],
  ['a card that cannot be read', full, 'missing', '1810', 'cash 1466.5, investments 343.5, savings 0, spending null'],
  ['investments without any price', portfolioOf('5', worth('USDC', '5'), worth('GOLD')), undefined, '5', 'cash 5, savings 0, spending 0, investments undefined'],
  ['a debt on the card', portfolioOf('5', worth('USDC', '5')), card(-900), '5', 'cash 5, savings 0, investments 0, spending 0'],
  [
    'parts that binary fractions would miss',
    portfolioOf('0.3', worth('EURC', '0.1'), worth('SOL', '0.2')),
    undefined,
    '0.3',
    'investments 0.2, cash 0.1, savings 0, spending 0',
  ],
])('total and parts of %s', (_, portfolio, money, total, parts) => {
  expect(totalUsd(portfolio, money)).toBe(total)
  expect(
    breakdownOf(portfolio, money)
      .map(({ key, amountUsd }) => `${key} ${amountUsd}`)
      .join(', '),
  ).toBe(parts)
  // The portfolio's screens add up the holdings, and must come to the same sum.
  expect(getPortfolioData(portfolio, money, []).total.amount).toBe(total)
})

const refused = new ApiError(500, 'Our side had a problem.', null)
/**
 * Makes the euro the main currency where a test connects it. The hook gets the wrapped form, the
 * plain reader only what is inside.
 */
const european = { data: { nationality: 'gr' } }

/** Long enough for a second try, too short for a poll. */
const settled = () => act(() => vi.advanceTimersByTimeAsync(2000))
/**
 * The refetch is not awaited, because second tries and late answers need the clock, and that moves
 * only in the next step.
 */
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

test('without the wallet there is no total, whatever the card has, and one that came stays', async () => {
  startBackend({ 'GET /portfolio': refused, 'GET /cards': [{ id: 'a' }], 'GET /cards/balance': card(2550) })
  const { result } = show()
  await settled()
  // Known parts come first, the larger before the smaller; the two unknown ones keep their listed
  // order.
  const parts = [
    ['spending', '$25.5'],
    ['savings', '$0'],
    ['cash', null],
    ['investments', null],
  ].map(([key, value]) => ({ key, value }))
  expect(result.current).toEqual({ total: null, missing: 'wallet', breakdown: parts })

  // Now the wallet answers and the card fails, yet the 25.5 read before still counts: 4 + 25.5 =
  // 29.5.
  backend.answers = { ...backend.answers, 'GET /portfolio': portfolioOf('0', worth('SOL', '4')), 'GET /cards/balance': refused }
  await readAgain()
  expect(result.current).toMatchObject({ missing: undefined, total: { amount: '29.5', currency: 'USD' } })

  // With both refused, the total rests on the last good answers.
  backend.answers['GET /portfolio'] = refused
  await readAgain()
  expect(result.current).toMatchObject({ missing: undefined, total: { amount: '29.5' } })
})

test('the total waits for the card, but not for long, and then does without until its balance is there', async () => {
  const wallet = { 'GET /portfolio': portfolioOf('0', worth('SOL', '4')) }
  startBackend({ ...wallet, 'GET /cards': silent })
  const { result } = show()
  // At 14.9 seconds the card is still waited for; at 15.1 the wallet's 4 is shown alone and the
  // card is named as missing.
  await act(() => vi.advanceTimersByTimeAsync(14_900))
  expect(result.current).toMatchObject({ missing: undefined, total: null })
  await act(() => vi.advanceTimersByTimeAsync(200))
  const without = { missing: 'card', total: { amount: '4' } }
  expect(result.current).toMatchObject(without)

  // The list comes, and the balance is still being read.
  startBackend({ ...wallet, 'GET /cards': [{ id: 'a' }], 'GET /cards/balance': silent })
  await act(() => vi.advanceTimersByTimeAsync(12_000))
  // Nothing here calls for a refetch; time alone brings the list and the request for the balance.
  expect(backend.asked).toContain('GET /cards/balance')
  expect(result.current).toMatchObject(without)
  backend.answers['GET /cards/balance'] = card(2550)
  await act(() => vi.advanceTimersByTimeAsync(30_000))
  expect(result.current).toMatchObject({ missing: undefined, total: { amount: '29.5' } })
})

/**
 * Answers one second after it is asked, by the fake clock. The last argument of setTimeout is
 * handed to the callback.
 */
const late = (answer: unknown) => () => new Promise((tell) => setTimeout(tell, 1000, answer))

test('when all comes back at once, nobody sees a part of the total or dollars first', async () => {
  const disconnect = connectMainCurrency({ useMe: () => european, useEurUsdRate, readMe: () => european.data, readEurUsdRate: getCachedEurUsdRate })
  startBackend({ 'GET /portfolio': refused, 'GET /cards': refused, 'GET /rates/eur-usd': refused })
  // Holds each different amount once, in the order it first appeared, so a passing wrong figure
  // would stay as an extra entry.
  const shown = new Set<string | undefined>()
  // Collects during the render itself, and so catches an amount that was there for one render
  // only.
  renderHook(() => shown.add(useBalance().total?.amount), inCache)
  await settled()
  const wallet = portfolioOf('0', worth('SOL', '4'))
  // The wallet answers first, the rest a second late. In dollars it is 4 + 3.5 = 7.5, and 7.5 /
  // 1.25 = 6 euros; the wallet alone would have shown 3.2.
  backend.answers = { 'GET /portfolio': wallet, 'GET /cards': late([{ id: 'a' }]), 'GET /cards/balance': late(card(350)), 'GET /rates/eur-usd': late({ rate: 1.25 }) }
  await readAgain()
  await settled()
  expect([...shown]).toEqual([undefined, '6'])
  disconnect()
})

test('a first card leaves the total where it is', async () => {
  startBackend({ 'GET /portfolio': portfolioOf('0', worth('SOL', '4')), 'GET /cards': [] })
  const { result } = show()
  await settled()
  // The total was already known without any card. A card whose balance is unread must not turn it
  // back to null, so it stays at 4.
  backend.answers = { ...backend.answers, 'GET /cards': [{ id: 'a' }], 'GET /cards/balance': silent }
  await readAgain()
  expect(result.current).toMatchObject({ missing: 'card', total: { amount: '4' } })
})

test('sums are made in dollars and become euros last; nobody with euros sees dollars first, unless the rate fails', async () => {
  const disconnect = connectMainCurrency({ useMe: () => european, useEurUsdRate, readMe: () => european.data, readEurUsdRate: getCachedEurUsdRate })
  startBackend({ 'GET /portfolio': portfolioOf('0', worth('SOL', '1000'), worth('BTC', '234.5')), 'GET /cards': [], 'GET /rates/eur-usd': silent })
  const { result } = show()
  await settled()
  // Wallet and cards have answered, but the rate is silent, so neither the total nor its parts
  // show a figure.
  expect(result.current).toMatchObject({ total: null, breakdown: [{ key: 'investments', value: null }, {}, {}, {}] })

  // After 16 seconds in all the wait for the rate is over, and the sum is shown in dollars.
  await act(() => vi.advanceTimersByTimeAsync(14_000))
  // The figure follows the main currency, the parts the one that is shown.
  expect(formatBalanceParts(result.current.total?.amount, 'USD')).toMatchObject({ whole: '1.234', cents: ',50' })
  expect(result.current.breakdown[0]).toEqual({ key: 'investments', value: '$1,234.5' })

  // The rate is dollars for one euro, so the sum is divided by it: 1234.5 / 1.25 = 987.6.
  backend.answers['GET /rates/eur-usd'] = { rate: 1.25 }
  await readAgain()
  expect(result.current).toMatchObject({ total: { amount: '987.6', currency: 'EUR' }, breakdown: [{ value: '987,6\u00a0€' }, {}, {}, {}] })
  disconnect()
})

test('investments without a price stay in the total and in its parts', async () => {
  const priced = { ...worth('SOL', '300'), priceUsd: '300' }
  // USDC comes without a price and still counts as one dollar, which makes 300 + 1 = 301.
  startBackend({ 'GET /portfolio': portfolioOf('0', priced, worth('USDC')), 'GET /cards': [] })
  const { result } = show()
  await settled()
  const before = result.current
  expect(before).toMatchObject({ total: { amount: '301' }, breakdown: [{ key: 'investments', value: '$300' }, {}, {}, {}] })
  // SOL loses its price between two readings. The whole result must stay equal, the parts and the
  // missing mark included.
  backend.answers['GET /portfolio'] = portfolioOf('0', worth('SOL'), worth('USDC'))
  await readAgain()
  expect(result.current).toEqual(before)
})
