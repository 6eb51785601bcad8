import { cardMoneyUsd, resolveAssetClass, stablecoinFiat, tokenBalanceAmount, type AssetClass, type Portfolio, type PortfolioBalance, type SupportedToken } from '@/api'
import { add, isZero, toMoney } from '@/money'
import type { CardMoney } from './use-whole-money'

/** What somebody has of one currency or token. */
export type PortfolioHolding = {
  /** The token's symbol in lower case. */
  id: string
  name: string
  symbol: string
  /** In units of the token; null: not known yet. */
  primaryAmount: string | null
  primaryCurrency: string
  /** The value; absent without a price. Null: not known yet, and neither is any sum with it. */
  secondaryAmount?: string | null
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
function withCardMoney(holdings: PortfolioHolding[], card: CardMoney): PortfolioHolding[] {
  const own = holdings.find(({ holdingFormat, symbol }) => holdingFormat === 'fiat' && symbol === 'USD')
  const dollars = dollarsWith(card, own)
  if (own && dollars) return holdings.map((holding) => (holding === own ? dollars : holding))
  return dollars ? [...holdings, dollars] : holdings
}

function dollarsWith(card: CardMoney, own: PortfolioHolding | undefined): PortfolioHolding | undefined {
  const dollars = own ?? NO_DOLLARS
  if (card === 'awaited') return { ...dollars, primaryAmount: null, secondaryAmount: null }
  // Without any in the wallet, nobody knows whether there are none.
  if (card === 'missing') return own ?? { ...dollars, primaryAmount: null, secondaryAmount: undefined }
  const cardMoney = cardMoneyUsd(card)
  if (isZero(cardMoney)) return own
  return {
    ...dollars,
    primaryAmount: toMoney(add(dollars.primaryAmount, cardMoney)),
    secondaryAmount: toMoney(add(dollars.secondaryAmount, cardMoney)),
  }
}

/** In the portfolio's own order. */
export function holdingsOf(portfolio: Portfolio | null | undefined, card: CardMoney, tokens: readonly SupportedToken[]) {
  return withCardMoney(
    (portfolio?.balances ?? []).map((balance) => holdingOf(balance, tokens)),
    card,
  )
}
