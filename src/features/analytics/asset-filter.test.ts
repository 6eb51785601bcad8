/*
 * Checks the pure functions behind the asset filter against five tokens: conversion, label, search
 * and bulk ticking. The tokens pass through the conversion first, so the later tests depend on it
 * too.
 */
import { expect, test } from 'vitest'
import type { SupportedToken } from '@/api'
import { bulkToggled, filterAnalyticsAssets, getAnalyticsSelectionLabel, supportedTokenToAnalyticsAsset } from './assets/analytics-assets'

const token = (symbol: string, name: string, assetClass?: string, iconUrl?: string): SupportedToken => {
  return { symbol, name, assetName: name, network: 'Solana', mint: '', decimals: 6, isStablecoin: false, assetClass, iconUrl }
}
/**
 * Order matters: filtering keeps it, and the expected ids are written in it.
 */
const assets = [
  token('USDC', 'USD Coin', 'crypto', 'usdc.png'),
  token('EURC', 'Euro Coin'),
  token('SOL', 'Solana', 'crypto'),
  token('NEU', 'Neutron', 'a new class', 'neu.png'),
  token('GOLD', 'Gold', 'metal'),
].map(supportedTokenToAnalyticsAsset)

test('a stablecoin is the money that it stands for, other tokens are themselves', () => {
  // The token came in as crypto with a picture, and leaves as fiat with a country in the picture's
  // place.
  expect(assets[0]).toEqual({ id: 'usdc', name: 'US Dollar', symbol: 'USD', assetClass: 'fiat', countryCode: 'US' })
  // A class that is not known falls back to crypto.
  expect(assets[3]).toEqual({ id: 'neu', name: 'Neutron', symbol: 'NEU', assetClass: 'crypto', logoUrl: 'neu.png' })
})

test.each([
  ['All', []],
  ['All', ['usdc', 'eurc', 'sol', 'neu', 'gold']],
  ['US Dollar', ['usdc']],
  ['All', ['gone']],
  ['2 of them', ['sol', 'gold']],
])('reads "%s" when %j are selected', (label, ids) => {
  expect(getAnalyticsSelectionLabel(ids, assets, 'All', (count) => `${count} of them`)).toBe(label)
})

// Case, outer blanks and the place in the word do not count: "eu" finds NEU, but finds EURC only
// under fiat.
test.each([
  ['fiat', ' EU ', 'eurc'],
  ['crypto', 'eu', 'neu'],
  ['fiat', '', 'usdc eurc'],
  ['metal', 'eu', ''],
] as const)('under %s, "%s" finds "%s"', (assetClass, search, ids) => {
  expect(
    filterAnalyticsAssets(assets, assetClass, search)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(ids)
})

test('ticking and clearing all leaves alone what is out of view', () => {
  const inView = filterAnalyticsAssets(assets, 'crypto', '')
  expect(bulkToggled(['gold'], inView)).toEqual(['gold', 'sol', 'neu'])
  expect(bulkToggled(['neu', 'gold'], inView)).toEqual(['gold'])
})
