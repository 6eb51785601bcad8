import { expect, test } from 'vitest'
import { supportedTokenToOption } from '@/api'
import { foundAssets } from './found-assets'

const token = (symbol: string, name: string, assetClass?: 'metal') => supportedTokenToOption({ symbol, name, decimals: 6, assetClass })
const assets = [token('SOL', 'Solana'), token('USDC', 'USD Coin'), token('GOLD', 'Gold', 'metal'), token('EURC', 'Euro Coin')]

test.each([
  ['a tab shows its class, in the order of the list', 'fiat', ' ', ['usdc', 'eurc']],
  ['a search looks through all classes', 'fiat', ' OL ', ['sol', 'usdc', 'gold']],
  ['a stablecoin is found by its money, not by its token', 'crypto', 'usdc', []],
] as const)('%s', (_, tab, search, ids) => {
  expect(foundAssets(assets, tab, search).map(({ id }) => id)).toEqual(ids)
})
