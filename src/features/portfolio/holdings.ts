import {
  cardMoneyUsd,
  resolveAssetClass,
  stablecoinFiat,
  tokenBalanceAmount,
  type AssetClass,
  type CardBalance,
  type Portfolio,
  type PortfolioBalance,
  type SupportedToken,
} from '@/api'
import { add, isZero, toMoney } from '@/money'

/** What somebody has of one currency or token. */
export type PortfolioHolding = {
  /** The token's symbol in lower case. */
  id: string
  name: string
  symbol: string
  /** In units of the token. */
  primaryAmount: string
  primaryCurrency: string
  /** The value; absent without a price. */
  secondaryAmount?: string
  secondaryCurrency?: string
  countryCode?: string
  holdingFormat: 'fiat' | 'crypto' | 'stock' | 'commodity'
  logoUrl?: string
  /** For holdings that other features make for the same icon, as `iconColor` is. */
  cryptoIcon?: string
  priceUsd?: string
  assetClass: AssetClass
  iconColor?: string
}

function holdingOf(balance: PortfolioBalance, tokens: readonly SupportedToken[]): PortfolioHolding {
  const { token, marketValueUsd, priceUsd, logoUrl } = balance
  const common = {
    id: token.toLowerCase(),
    primaryAmount: tokenBalanceAmount(balance),
    secondaryAmount: marketValueUsd,
    secondaryCurrency: 'USD',
    priceUsd,
  }
  const fiat = stablecoinFiat(token)
  if (fiat) {
    const { name, code, countryCode } = fiat
    return { ...common, name, symbol: code, primaryCurrency: code, countryCode, holdingFormat: 'fiat', assetClass: 'fiat' }
  }
  const assetClass = resolveAssetClass(tokens.find(({ symbol }) => symbol === token) ?? { symbol: token })
  return { ...common, name: token, symbol: token, primaryCurrency: token, holdingFormat: 'crypto', logoUrl, assetClass }
}

const NO_DOLLARS: PortfolioHolding = {
  id: 'usdc',
  name: 'US Dollar',
  symbol: 'USD',
  primaryAmount: '0',
  primaryCurrency: 'USD',
  secondaryAmount: '0',
  secondaryCurrency: 'USD',
  countryCode: 'US',
  holdingFormat: 'fiat',
  priceUsd: '1',
  assetClass: 'fiat',
}

/** The card's money is dollars like any other, and joins them. */
function withCardMoney(holdings: PortfolioHolding[], cardMoney: string): PortfolioHolding[] {
  if (isZero(cardMoney)) return holdings
  const dollars = holdings.find(({ holdingFormat, symbol }) => holdingFormat === 'fiat' && symbol === 'USD') ?? NO_DOLLARS
  const more = {
    ...dollars,
    primaryAmount: toMoney(add(dollars.primaryAmount, cardMoney)),
    secondaryAmount: toMoney(add(dollars.secondaryAmount, cardMoney)),
  }
  return dollars === NO_DOLLARS ? [...holdings, more] : holdings.map((holding) => (holding === dollars ? more : holding))
}

/** In the portfolio's own order. */
export function holdingsOf(portfolio: Portfolio | null | undefined, cardBalance: CardBalance | undefined, tokens: readonly SupportedToken[]) {
  const holdings = (portfolio?.balances ?? []).map((balance) => holdingOf(balance, tokens))
  return withCardMoney(holdings, cardMoneyUsd(cardBalance))
}
