// @vitest-environment jsdom
import { expect, test } from 'vitest'
import type { TransactionHistoryItem } from '@/api'
import type { AnalyticsAsset } from '@/features/analytics'
import { missingOfAssets, movementsOfAssets } from './movements-of-assets'
import type { Movement } from './use-all-movements'

/**
 * The ids are token names and the symbols are currency codes, so matching by id instead of symbol
 * would show up.
 */
const assets = Object.entries({ usdc: 'USD', eurc: 'EUR', sol: 'SOL' }).map(([id, symbol]) => ({ id, symbol }) as AnalyticsAsset)

const movement = (token: string, toToken?: string) =>
  ({ at: '', item: { token, metadata: toToken && { toToken } } as TransactionHistoryItem, toRow: () => ({}) }) as Movement
/**
 * Has no `item`, as card payments do.
 */
const payment = { at: '', toRow: () => ({}) } as Movement
const movements = { dollars: movement('USDC'), exchange: movement('usdc', 'SOL'), euros: movement('EURC'), payment }

// No selection counts as all, just like a full one. With `sol`, the exchange fits by the token it
// was changed into. The id `gone` belongs to no asset, which leaves no symbol to match and so no
// movement.
test.each([
  ['dollars exchange euros payment', []],
  ['dollars exchange euros payment', assets.map(({ id }) => id)],
  ['dollars exchange', ['usdc']],
  ['exchange', ['sol']],
  ['exchange euros', ['sol', 'eurc']],
  ['', ['gone']],
])('shows "%s" when %j are selected', (names, ids) => {
  const shown = movementsOfAssets(Object.values(movements), ids, assets)
  expect(
    Object.entries(movements)
      .filter(([, one]) => shown.includes(one))
      .map(([name]) => name)
      .join(' '),
  ).toBe(names)
})

// An empty selection keeps `card`, a selection of `sol` drops it, and `wallet` stays either way.
test('card payments that could not be read are missing among all movements, and not among those of some assets', () => {
  expect([[], ['sol']].map((ids) => missingOfAssets('card', ids, assets))).toEqual(['card', undefined])
  expect(missingOfAssets('wallet', ['sol'], assets)).toBe('wallet')
})
