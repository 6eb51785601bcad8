/*
 * Checks the rows of the overview from balances to texts, through the real `getPortfolioData` and
 * the real translations. The cases turn on three states that look alike: nothing held, a holding
 * of zero and a holding without a price. The last test goes one step further, to the arcs of the
 * ring.
 */
import { expect, test } from 'vitest'
import type { Portfolio, SupportedToken } from '@/api'
import { translate } from '@/i18n'
import { buildPortfolioAssetDonutSegments } from '../donut-segments'
import { getPortfolioData } from '../portfolio-repository'
import { resolvePortfolioAssets } from './asset-rows'

/**
 * One whole token at six decimals, or none of it for a value of '0'. Without a value the token is
 * held but has no price.
 */
const holding = (token: string, value?: string): Portfolio['balances'][number] => ({
  token,
  amount: value === '0' ? '0' : '1000000',
  decimals: 6,
  marketValueUsd: value,
})
/**
 * A list that is not empty also brings the row for metals, which is left out while no tokens are
 * known.
 */
const tokens = [{ symbol: 'GOLD', assetClass: 'metal' }] as SupportedToken[]
const dataOf = (...balances: Portfolio['balances']) => getPortfolioData({ balances, totalMarketValueUsd: '0' }, undefined, tokens)
const rowsOf = (data: ReturnType<typeof dataOf>) =>
  resolvePortfolioAssets(data, translate).map(({ subtitle, isActionable, sharePercent }) => [subtitle, isActionable, sharePercent])

test('a kind of which nobody holds anything invites to get some, but money never does', () => {
  const invitations = [
    ['Buy or receive crypto', true],
    ['Invest in stocks', true],
    ['Invest in precious metals', true],
  ]
  // The added undefined is the share, which an empty portfolio leaves out in each row.
  expect(rowsOf(dataOf())).toEqual([['0 Currencies', false], ...invitations].map((row) => [...row, undefined]))
  // Balances of zero count as holdings, so this portfolio is not empty. Still, crypto invites,
  // because being held takes an amount other than zero.
  const spent = resolvePortfolioAssets(dataOf(holding('USDC', '0'), holding('SOL', '0')), translate)
  expect(spent.map(({ amount, subtitle }) => [amount, subtitle]).slice(0, 2)).toEqual([
    ['0', '1 Currency'],
    ['0', 'Buy or receive crypto'],
  ])
  expect(rowsOf(dataOf(holding('USDC', '100')))[0]).toEqual(['1 Currency', false, 100])
})

test('nobody is invited to get metals while the tokens are unknown: those that are held stand under crypto', () => {
  // With no tokens GOLD has no asset class and falls to crypto, and the fourth row is gone.
  const data = getPortfolioData({ balances: [holding('GOLD', '75')], totalMarketValueUsd: '75' }, undefined, [])
  expect(resolvePortfolioAssets(data, translate).map(({ title, subtitle }) => [title, subtitle])).toEqual([
    ['Fiat', '0 Currencies'],
    ['Crypto', '1 Asset'],
    ['Stocks', 'Invest in stocks'],
  ])
})

test('what has no price is held all the same, and nobody says what it is worth', () => {
  const [fiat, crypto] = resolvePortfolioAssets(dataOf(holding('USDC', '100'), holding('SOL')), translate)
  expect(fiat).toMatchObject({ amount: '100' })
  // The amount is undefined and not '0', since a sum of zero over something held would be a false
  // statement.
  expect(crypto).toMatchObject({ subtitle: '1 Asset', amount: undefined, isActionable: false })
  // A card that is missing still makes one holding of dollars, hence the count of 1 without an
  // amount.
  const [cardAlone] = resolvePortfolioAssets(getPortfolioData(null, 'missing', []), translate)
  expect(cardAlone).toMatchObject({ subtitle: '1 Currency', amount: undefined })
})

test('holdings without any value are drawn by their number', () => {
  // One holding of money and two of crypto, all without a price, give shares of a third and two
  // thirds. The second arc is twice as long, and kinds without holdings get none.
  const arcs = buildPortfolioAssetDonutSegments(dataOf(holding('USDC'), holding('SOL'), holding('BTC')).assets, 100, 100, 100)
  const [fiat, crypto] = arcs.map(({ startAngle, endAngle }) => endAngle - startAngle)
  expect(arcs.map(({ kind }) => kind)).toEqual(['fiat', 'crypto'])
  expect(crypto! / fiat!).toBeCloseTo(2, 6)
})
