import {
  getCachedTokens,
  resolveAssetClass,
  resolveTokenIcon,
  resolveTokenOptions,
  type AssetClass,
  type Portfolio,
  type SupportedToken,
  type TokenIcon,
} from '@/api'
import { formatMoneyHoldingPrimary } from '@/money'
import type { DepositRouteKind } from '../drawer/drawer-store'

/** An asset that can be brought in. */
export type DepositHolding = TokenIcon & {
  /** "usd", "eur", or the token's symbol in lower case. */
  id: string
  name: string
  symbol: string
  /** The balance in whole units, where it has been looked up. */
  primaryAmount: string
  primaryCurrency: string
  holdingFormat: 'fiat' | 'crypto'
  assetClass: AssetClass
  priceUsd?: string
}

/** Dollars and euros arrive as the stablecoins that stand for them. */
export const DEPOSIT_FIAT_OPTIONS: readonly DepositHolding[] = [
  { id: 'usd', name: 'United States Dollar', symbol: 'USD', primaryAmount: '0', primaryCurrency: 'USD', countryCode: 'US', holdingFormat: 'fiat', assetClass: 'fiat' },
  { id: 'eur', name: 'Euro', symbol: 'EUR', primaryAmount: '0', primaryCurrency: 'EUR', countryCode: 'EU', holdingFormat: 'fiat', assetClass: 'fiat' },
]

export const supportedTokenToDepositHolding = (token: SupportedToken): DepositHolding => ({
  id: token.symbol.toLowerCase(),
  name: token.name,
  symbol: token.symbol,
  primaryAmount: '0',
  primaryCurrency: token.symbol,
  holdingFormat: 'crypto',
  assetClass: resolveAssetClass(token),
  ...resolveTokenIcon(token),
})

export const getDepositFiatOptionById = (id: string): DepositHolding | null => DEPOSIT_FIAT_OPTIONS.find((option) => option.id === id) ?? null

/** Stablecoins are among them. */
export function getDepositCryptoHoldingById(id: string, tokens: readonly SupportedToken[] = getCachedTokens()): DepositHolding | null {
  const token = tokens.find(({ symbol }) => symbol.toLowerCase() === id)
  return token ? supportedTokenToDepositHolding(token) : null
}

export const isStablecoinDepositHolding = (symbol: string, tokens: readonly SupportedToken[] = getCachedTokens()): boolean =>
  tokens.some((token) => token.symbol === symbol && token.isStablecoin)

/** The token that an address for this asset receives. */
export function resolveDepositAddressToken({ id, symbol }: DepositHolding, kind: DepositRouteKind): string {
  if (kind === 'crypto') return symbol
  return id === 'eur' ? 'EURC' : 'USDC'
}

/** By the symbol of the asset: "USD" is what there is of USDC. */
export const resolveDepositBalances = (portfolio?: Portfolio, tokens?: SupportedToken[]): Map<string, string> =>
  new Map(resolveTokenOptions(portfolio, tokens).map(({ symbol, balance }) => [symbol, balance]))

export const depositBalanceText = ({ primaryCurrency, symbol, holdingFormat }: DepositHolding, balance: string): string =>
  formatMoneyHoldingPrimary(balance, primaryCurrency, symbol, holdingFormat === 'crypto')
