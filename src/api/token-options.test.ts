/*
 * Checks how a portfolio and a token list become the entries of a currency picker, and how one
 * token gets its class and its picture. The first tests hand both lists to `resolveTokenOptions`,
 * so that order, balance and class can be read off its result. The table at the end calls the two
 * helpers in `tokens.ts` that those entries rest on.
 */
import { expect, test } from 'vitest'
import type { PortfolioBalance } from './portfolio'
import { resolveTokenOptions } from './token-options'
import { resolveAssetClass, resolveTokenIcon, type SupportedToken } from './tokens'

/**
 * The amount counts the smallest units and `decimals` places the point: "12500000" with 6 comes
 * out as "12.5".
 */
const held = (token: string, amount: string, decimals: number, more: Partial<PortfolioBalance> = {}): PortfolioBalance => ({ token, amount, decimals, ...more })
const portfolio = (...balances: PortfolioBalance[]) => ({ balances, totalMarketValueUsd: '0' })
const gold = { symbol: 'GOLD', name: 'Gold', decimals: 6, assetClass: 'metal', iconUrl: 'gold.png' } as SupportedToken

test('before the backend has told its tokens, a picker lists what is held, then the three that everybody can hold', () => {
  // An empty list makes the static tokens step in. SOL and USDC are held, so of those three only
  // EURC is added, with "0".
  const options = resolveTokenOptions(portfolio(held('SOL', '1', 9, { priceUsd: '150' }), held('USDC', '12500000', 6)), [])
  expect(options.map(({ id, symbol, name, balance }) => [id, symbol, name, balance])).toEqual([
    ['sol', 'SOL', 'SOL', '0.000000001'],
    ['usdc', 'USD', 'US Dollar', '12.5'],
    ['eurc', 'EUR', 'Euro', '0'],
  ])
  expect(options[0]).toMatchObject({ kind: 'crypto', cryptoIcon: 'sol', usdPrice: '150' })
  expect(options[1]).toMatchObject({ kind: 'fiat', assetClass: 'fiat', countryCode: 'US', currencyCode: 'USD', token: 'USDC' })
})

test('a held token takes its class from the backend’s list, and one that the list lacks stays', () => {
  const options = resolveTokenOptions(portfolio(held('GOLD', '500000', 6), held('DUST', '1', 0)), [gold])
  expect(options.map(({ id, assetClass, balance }) => [id, assetClass, balance])).toEqual([
    ['gold', 'metal', '0.5'],
    ['dust', 'crypto', '1'],
  ])
  // `undefined` lets the default parameter read the cached portfolio, so this expects that cache
  // to hold no balances.
  expect(resolveTokenOptions(undefined, [gold])).toMatchObject([{ name: 'Gold', balance: '0', logoUrl: 'gold.png' }])
})

test.each([
  ['EURC', 'crypto', 'eurc.png', 'fiat', { countryCode: 'EU' }],
  ['usdc', 'fiat', undefined, 'fiat', {}],
  ['BTC', 'stock', undefined, 'crypto', { cryptoIcon: 'btc' }],
  ['BTC', undefined, 'btc.png', 'crypto', { logoUrl: 'btc.png' }],
])('%s of class %s with picture %s', (symbol, assetClass, iconUrl, shownClass, icon) => {
  // Symbols are compared as written: "usdc" has no fiat face, so its class comes from the argument
  // and it gets no flag. "stock" is no known class and falls back to "crypto".
  expect(resolveAssetClass({ symbol, assetClass })).toBe(shownClass)
  expect(resolveTokenIcon({ symbol, iconUrl })).toEqual(icon)
})
