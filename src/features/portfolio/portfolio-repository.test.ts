/*
 * Checks how balances, the card's money and the known tokens become kinds with amounts, counts and
 * shares, and how these are converted for display. The functions run for real, mostly with their
 * sources passed in; one test leaves them out to read the query cache. Unknown values are the
 * thread through the cases: null while the card is awaited, undefined where a price is missing,
 * '0' only for a real zero.
 */
import { afterEach, expect, test } from 'vitest'
import type { CardBalance, Portfolio, PortfolioBalance, SupportedToken } from '@/api'
import { PORTFOLIO_QUERY_KEY } from '@/api'
import { queryClient } from '@/api/query-client'
import type { FiatDisplay } from '@/money/main-currency'
import { isPortfolioBreakdownKind, resolveCategoryIndex } from './asset-kinds'
import { applyDisplayCurrencyToBreakdown, applyDisplayCurrencyToData } from './display-currency'
import { getPortfolioBreakdown, getPortfolioData, isPortfolioEmpty } from './portfolio-repository'

/** One whole token is worth `value`. */
const holds = (token: string, value?: string): PortfolioBalance => ({ token, amount: '1000000', decimals: 6, priceUsd: value, marketValueUsd: value })
const portfolioOf = (...balances: PortfolioBalance[]): Portfolio => ({ balances, totalMarketValueUsd: 'never read' })
/**
 * In cents: 2550 is 25.5 dollars.
 */
const card = (spendingPower: number): CardBalance => ({ spendingPower, creditLimit: 0 })
/**
 * Only the metal class moves a token to another kind. USDT is listed as fiat to show that this
 * class does not make it money.
 */
const tokens = [
  { symbol: 'GOLD', assetClass: 'metal' },
  { symbol: 'USDT', assetClass: 'fiat' },
] as SupportedToken[]

/**
 * 1.25 dollars make a euro, so 10 dollars read as 8.
 */
const euros: FiatDisplay = { code: 'EUR', usdToDisplay: (usd) => Number(usd) / 1.25, displayToUsd: (euro) => euro }

// The cache is shared by the tests, and a portfolio left in it would reach calls that leave out
// their sources.
afterEach(() => queryClient.clear())

/**
 * An undefined amount stands for something held without a price.
 */
type Kind = [amount: string | undefined, count: number, share: number]
const NONE: Kind = ['0', 0, 0]

test.each<[string, Portfolio | null, CardBalance | undefined, string, Kind[]]>([
  ['nothing at all', null, undefined, '0', [NONE, NONE, NONE, NONE]],
  [
    'one of each kind',
    portfolioOf(holds('USDC', '1'), holds('GOLD', '75'), holds('SOL', '0.1'), holds('EURC', '1.2'), holds('NEW', '2.7')),
    undefined,
    '80',
    [['2.2', 2, 2.75], ['2.8', 2, 3.5], NONE, ['75', 1, 93.75]],
  ],
  ['no binary fractions', portfolioOf(holds('SOL', '0.1'), holds('BTC', '0.2')), undefined, '0.3', [NONE, ['0.3', 2, 100], NONE, NONE]],
  ['no prices: the number of holdings counts', portfolioOf(holds('USDC'), holds('SOL')), undefined, '0', [[undefined, 1, 50], [undefined, 1, 50], NONE, NONE]],
  ['a token that calls itself fiat is crypto', portfolioOf(holds('USDT', '1')), undefined, '1', [NONE, ['1', 1, 100], NONE, NONE]],
  ['money on the card alone', null, card(2550), '25.5', [['25.5', 1, 100], NONE, NONE, NONE]],
  ['a debt on the card takes nothing away', portfolioOf(holds('SOL', '4')), card(-500), '4', [NONE, ['4', 1, 100], NONE, NONE]],
])('amount, number and share of each kind: %s', (_, portfolio, cardBalance, total, kinds) => {
  const data = getPortfolioData(portfolio, cardBalance, tokens)
  expect(data.total).toEqual({ amount: total, currency: 'USD' })
  expect(data.assets.map(({ amount, count, sharePercent }) => [amount, count, sharePercent])).toEqual(kinds)
  // A count of zero in each kind has to mean empty, and a single holding not, even one without a
  // price.
  expect(isPortfolioEmpty(data)).toBe(kinds.every(([, count]) => count === 0))
})

// The card holds 5 dollars. They are added to the USDC of the wallet, 1 + 5 = 6, or make a holding
// of their own after the others.
test.each([
  [
    'joins the dollars of the wallet',
    portfolioOf(holds('USDC', '1'), holds('EURC', '1.1')),
    [
      ['usdc', '6', '6'],
      ['eurc', '1', '1.1'],
    ],
  ],
  [
    'comes last without any',
    portfolioOf(holds('EURC', '1.1')),
    [
      ['eurc', '1', '1.1'],
      ['usdc', '5', '5'],
    ],
  ],
])("the card's money %s", (_, portfolio, holdings) => {
  const [fiat] = getPortfolioBreakdown(portfolio, card(500), tokens).categories
  expect(fiat!.holdings.map(({ id, primaryAmount, secondaryAmount }) => [id, primaryAmount, secondaryAmount])).toEqual(holdings)
})

test("what holds the card's money waits for it, and nothing else does", () => {
  const portfolio = portfolioOf(holds('USDC', '1'), holds('EURC', '1.1'), holds('SOL', '4'))
  const { portfolioTotal, categories } = getPortfolioBreakdown(portfolio, 'awaited', tokens)
  // One unknown holding makes the sum of its kind and the whole total null, while crypto keeps its
  // 4.
  expect([portfolioTotal.amount, ...categories.map(({ total }) => total.amount)]).toEqual([null, null, '4', '0', '0'])
  // Each share is a part of the total, so all of them wait, even where the kind's own amount is
  // known.
  expect(categories.map(({ sharePercent }) => sharePercent)).toEqual([null, null, null, null])
  expect(categories[0]!.holdings.map(({ id, primaryAmount, secondaryAmount }) => [id, primaryAmount, secondaryAmount])).toEqual([
    ['usdc', null, null],
    ['eurc', '1', '1.1'],
  ])
})

test.each(['awaited', 'missing'] as const)('nobody is told that they have nothing while the card is %s', (card) => {
  // The dollars of the card are listed with a null amount and count as one holding, which is
  // enough for the portfolio not to be empty.
  expect(isPortfolioEmpty(getPortfolioData(portfolioOf(), card, tokens))).toBe(false)
  expect(getPortfolioBreakdown(portfolioOf(), card, tokens).categories[0]!.holdings).toMatchObject([{ id: 'usdc', primaryAmount: null }])
})

test('what is left out comes from the cache, and an empty portfolio stays empty', () => {
  queryClient.setQueryData(PORTFOLIO_QUERY_KEY, portfolioOf(holds('SOL', '4')))
  // Default parameters step in for undefined only. Null is passed on as a portfolio with nothing
  // in it, although the cache still holds SOL.
  expect(getPortfolioData().total.amount).toBe('4')
  expect(getPortfolioData(null).total.amount).toBe('0')
})

test('values are converted, and amounts, prices and shares are not', () => {
  const portfolio = portfolioOf(holds('USDC', '1'), holds('SOL', '9'), holds('BTC'))
  const data = getPortfolioData(portfolio, undefined, tokens)
  const breakdown = getPortfolioBreakdown(portfolio, undefined, tokens)
  // 1 and 9 dollars become 0.8 and 7.2 euros. The share of 10 stays, since both sides of the
  // division change by the same rate.
  expect(applyDisplayCurrencyToData(data, euros)).toMatchObject({
    total: { amount: '8', currency: 'EUR' },
    assets: [{ amount: '0.8', currency: 'EUR', sharePercent: 10 }, { amount: '7.2' }, { amount: '0' }, { amount: '0' }],
  })
  const [fiat, crypto] = applyDisplayCurrencyToBreakdown(breakdown, euros).categories
  // The holding is still one USDC at a price of 1 dollar; only its value is in euros.
  expect(fiat!.holdings[0]).toMatchObject({ primaryAmount: '1', secondaryAmount: '0.8', secondaryCurrency: 'EUR', priceUsd: '1' })
  // BTC has no price, and converting must not turn its missing value into a number.
  expect(crypto!.holdings[1]!.secondaryAmount).toBeUndefined()
  const dollars: FiatDisplay = { ...euros, code: 'USD' }
  // `toBe` asks for the very same object: where dollars are shown, nothing is copied.
  expect(applyDisplayCurrencyToData(data, dollars)).toBe(data)
  expect(applyDisplayCurrencyToBreakdown(breakdown, dollars)).toBe(breakdown)
})

test('an address names a kind by its exact word, and a missing one keeps its place', () => {
  expect(['fiat', 'Fiat', undefined].map(isPortfolioBreakdownKind)).toEqual([true, false, false])
  const two = [{ kind: 'commodities' }, { kind: 'fiat' }] as const
  // The index in the given list comes first. Stocks is a real kind but not in the list, so it gets
  // 2, one past the end; bonds is no kind at all and gets -1.
  expect(['fiat', 'stocks', 'bonds'].map((kind) => resolveCategoryIndex(two, kind))).toEqual([1, 2, -1])
})
