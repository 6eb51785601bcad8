/*
 * Reads the supported tokens from the backend into the query cache and decides how a token is
 * shown. The hook fetches under one key, and the cached getters read that same key without
 * fetching, so they find nothing until an answer has come. Class and picture both ask for a fiat
 * face first, which therefore outweighs whatever class or icon the backend sends.
 */
import { useQuery } from '@tanstack/react-query'
import { readBriefly } from './client/brief-read'
import { queryClient } from './query-client'
import { wholeEntries } from './whole-entries'

/** In the order of their tabs. */
export const ASSET_CLASSES = ['fiat', 'crypto', 'metal'] as const

/**
 * Derived from the array, so a class added there widens this type and is accepted by
 * `resolveAssetClass` too.
 */
export type AssetClass = (typeof ASSET_CLASSES)[number]

export type SupportedToken = {
  symbol: string
  name: string
  assetName: string
  /** Its name, such as "Solana". */
  network: string
  /** May be empty. */
  mint: string
  decimals: number
  isStablecoin: boolean
  iconUrl?: string
  /** An `AssetClass`, or one that this version does not know. */
  assetClass?: string
}

/** The money that a stablecoin stands for, and the country or union whose flag shows it. */
export type StablecoinFiat = { code: string; name: string; countryCode: string }

/** At most one of them. */
export type TokenIcon = { countryCode?: string; logoUrl?: string; cryptoIcon?: string }

const SUPPORTED_TOKENS_QUERY_KEY = ['tokens', 'supported']

/**
 * An entry without symbol, name or decimals is dropped. An answer that is no list throws, so the
 * query fails and no empty list is cached in its place.
 */
export const getSupportedTokens = async (): Promise<SupportedToken[]> => wholeEntries('tokens', await readBriefly('/api/v1/tokens'), 'symbol', 'name', 'decimals')

/**
 * For an hour (3600000 ms) an answer counts as fresh, and a newly mounted screen does not fetch it
 * again.
 */
export const useSupportedTokens = (enabled = true) => useQuery({ queryKey: SUPPORTED_TOKENS_QUERY_KEY, queryFn: getSupportedTokens, enabled, staleTime: 3600000 })

/**
 * A snapshot: a component that calls this is not drawn again when the list arrives. "Not read yet"
 * and "no tokens" look the same here.
 */
export const getCachedTokens = (): SupportedToken[] => queryClient.getQueryData<SupportedToken[]>(SUPPORTED_TOKENS_QUERY_KEY) ?? []

export const getTokenBySymbol = (symbol: string): SupportedToken | undefined => getCachedTokens().find((token) => token.symbol === symbol)

const FIAT_FACES = new Map<string, StablecoinFiat>([
  ['USDC', { code: 'USD', name: 'US Dollar', countryCode: 'US' }],
  ['EURC', { code: 'EUR', name: 'Euro', countryCode: 'EU' }],
])

export const stablecoinFiat = (symbol: string): StablecoinFiat | undefined => FIAT_FACES.get(symbol)

export function resolveAssetClass({ symbol, assetClass }: Pick<SupportedToken, 'symbol' | 'assetClass'>): AssetClass {
  if (stablecoinFiat(symbol)) return 'fiat'
  // Compares at run time because the backend's class is free text: "metal" stays, while "stock" or
  // an absent class becomes "crypto".
  return ASSET_CLASSES.find((known) => known === assetClass) ?? 'crypto'
}

const CRYPTO_ICONS = ['eth', 'btc', 'xrp', 'sol']

export function resolveTokenIcon({ symbol, iconUrl }: Pick<SupportedToken, 'symbol' | 'iconUrl'>): TokenIcon {
  const fiat = stablecoinFiat(symbol)
  if (fiat) return { countryCode: fiat.countryCode }
  if (iconUrl) return { logoUrl: iconUrl }
  // Reached only without a fiat face and without a picture from the backend. "BTC" becomes "btc",
  // which is listed; an unlisted symbol gets an empty object.
  const cryptoIcon = symbol.toLowerCase()
  return CRYPTO_ICONS.includes(cryptoIcon) ? { cryptoIcon } : {}
}
