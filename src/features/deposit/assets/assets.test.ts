/*
 * Checks which assets a tab and a search bring up, how balances are keyed, and how ids lead to
 * assets and to the token an address receives. The functions run on a small made-up token list,
 * and the last test also puts that list in the shared query cache, which the lookup by id reads by
 * default.
 */
import { afterEach, expect, test } from 'vitest'
import type { AssetClass, Portfolio, SupportedToken } from '@/api'
import { queryClient } from '@/api/query-client'
import { DEPOSIT_FIAT_OPTIONS, getDepositCryptoHoldingById, getDepositFiatOptionById, resolveDepositAddressToken, resolveDepositBalances } from './deposit-holding'
import { foundAssets, offeredAssets } from './offered-assets'

/**
 * The cast lets a fixture leave out fields that these tests do not need; `more` comes last and
 * overrides the defaults.
 */
const token = (symbol: string, name: string, more: Partial<SupportedToken> = {}) => ({ symbol, name, decimals: 6, isStablecoin: false, ...more }) as SupportedToken

/**
 * PEBBLE has no class and SOL an unfamiliar one, and both are expected under "crypto". The two
 * stablecoins must not appear there.
 */
const TOKENS = [
  token('USDC', 'USD Coin', { isStablecoin: true }),
  token('PEBBLE', 'Pebble'),
  token('GOLD', 'Gold', { assetClass: 'metal' }),
  token('USDT', 'Tether', { isStablecoin: true, assetClass: 'crypto' }),
  token('SOL', 'Solana', { assetClass: 'shell' }),
]

// The cache is shared by the tests, so a list left in it would reach the next one.
afterEach(() => queryClient.clear())

// The search ignores case, outer spaces and accents, and never reaches beyond the tab: "gold"
// finds nothing under "fiat".
test.each<[AssetClass, string, string[]]>([
  ['fiat', '', ['usd', 'eur']],
  ['crypto', '', ['pebble', 'sol']],
  ['metal', '', ['gold']],
  ['fiat', 'usd', ['usd']],
  ['fiat', ' EU ', ['eur']],
  ['fiat', 'gold', []],
  ['crypto', 'solána', ['sol']],
])('under "%s" the search "%s" finds %j', (tab, search, ids) => {
  const assets = offeredAssets(TOKENS).map((asset) => ({ asset, title: asset.name }))
  expect(foundAssets(assets, tab, search).map(({ asset }) => asset.id)).toEqual(ids)
})

test('dollars are what there is of USDC, with or without the list of tokens', () => {
  // With 6 decimals, 1250500000 smallest units are 1250.5 whole ones.
  const portfolio = { balances: [{ token: 'USDC', amount: '1250500000', decimals: 6 }] } as Portfolio
  for (const tokens of [TOKENS, undefined]) {
    const balances = resolveDepositBalances(portfolio, tokens)
    expect([balances.get('USD'), balances.get('SOL')]).toEqual(['1250.5', '0'])
  }
})

test('assets are found by their exact ids, stablecoins as well, and name the token that an address receives', () => {
  expect(['usd', 'USD', 'gold'].map((id) => getDepositFiatOptionById(id)?.symbol)).toEqual(['USD', undefined, undefined])
  // This has to come before the list is cached: the same id is found right after.
  expect(getDepositCryptoHoldingById('usdc')).toBeNull()
  queryClient.setQueryData(['tokens', 'supported'], TOKENS)
  expect(getDepositCryptoHoldingById('usdc')).toMatchObject({ symbol: 'USDC', countryCode: 'US' })
  expect(getDepositCryptoHoldingById('')).toBeNull()
  expect(DEPOSIT_FIAT_OPTIONS.map((option) => resolveDepositAddressToken(option, 'fiat'))).toEqual(['USDC', 'EURC'])
  expect(resolveDepositAddressToken(getDepositCryptoHoldingById('usdt')!, 'crypto')).toBe('USDT')
})
