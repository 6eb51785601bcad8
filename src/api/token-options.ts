import { getCachedPortfolio, tokenBalanceAmount, type Portfolio, type PortfolioBalance } from './portfolio'
import { getCachedTokens, resolveAssetClass, resolveTokenIcon, stablecoinFiat, type AssetClass, type SupportedToken, type TokenIcon } from './tokens'

/** An entry of a currency picker. */
export type TokenOption = TokenIcon & {
  /** The symbol in lower case; unique in its list. */
  id: string
  /** The symbol as the backend writes it. */
  token: string
  kind: 'fiat' | 'crypto'
  assetClass: AssetClass
  /** "USD" and "EUR" for the stablecoins that have a fiat face. */
  symbol: string
  currencyCode: string
  name: string
  /** In whole tokens; "0" when not held. */
  balance: string
  decimals: number
  /** Of held tokens only. */
  usdPrice?: string
}

const onSolana = (symbol: string, name: string, decimals: number, isStablecoin: boolean): SupportedToken => ({
  symbol,
  name,
  assetName: name,
  network: 'Solana',
  mint: '',
  decimals,
  isStablecoin,
})

/** What pickers offer until the backend has told its list. */
export const STATIC_TOKENS: SupportedToken[] = [onSolana('USDC', 'USD Coin', 6, true), onSolana('EURC', 'Euro Coin', 6, true), onSolana('SOL', 'Solana', 9, false)]

type Described = Pick<SupportedToken, 'symbol' | 'name' | 'decimals' | 'iconUrl' | 'assetClass'>

export function supportedTokenToOption(token: Described): TokenOption {
  const fiat = stablecoinFiat(token.symbol)
  const shownSymbol = fiat?.code ?? token.symbol
  return {
    id: token.symbol.toLowerCase(),
    token: token.symbol,
    kind: fiat ? 'fiat' : 'crypto',
    assetClass: resolveAssetClass(token),
    symbol: shownSymbol,
    currencyCode: shownSymbol,
    name: fiat?.name ?? token.name,
    balance: '0',
    decimals: token.decimals,
    ...resolveTokenIcon(token),
  }
}

function heldOption(held: PortfolioBalance, tokens: SupportedToken[]): TokenOption {
  const { token: symbol, decimals, logoUrl: iconUrl, priceUsd: usdPrice } = held
  const assetClass = tokens.find((token) => token.symbol === symbol)?.assetClass
  return { ...supportedTokenToOption({ symbol, name: symbol, decimals, iconUrl, assetClass }), balance: tokenBalanceAmount(held), usdPrice }
}

/** What is held comes first, then everything else that could be. */
export function resolveTokenOptions(portfolio: Portfolio | undefined = getCachedPortfolio(), supported: SupportedToken[] = getCachedTokens()): TokenOption[] {
  const tokens = supported.length ? supported : STATIC_TOKENS
  const held = (portfolio?.balances ?? []).filter(({ token }) => token).map((balance) => heldOption(balance, tokens))
  const heldIds = new Set(held.map(({ id }) => id))
  return [...held, ...tokens.map(supportedTokenToOption).filter(({ id }) => !heldIds.has(id))]
}
