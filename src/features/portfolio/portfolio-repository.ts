import { getCachedPortfolio, getCachedTokens, type Portfolio, type SupportedToken } from '@/api'
import { add, div, isZero, money, mul, toMoney, type Decimal } from '@/money'
import { PORTFOLIO_ASSET_KINDS, type PortfolioAssetKind } from './asset-kinds'
import { holdingsOf, type PortfolioHolding } from './holdings'
import type { CardMoney } from './use-whole-money'

/** The amount is null while it is not known yet, and absent where something is held, but nothing of it has a price. */
export type PortfolioMoney = { amount?: string | null; currency: string }

export type PortfolioAsset = PortfolioMoney & {
  kind: PortfolioAssetKind
  count?: number
  /** A holding may also be an amount of zero. */
  isHeld: boolean
  sharePercent: number | null
}

/** Every kind is there, with or without holdings, but metals only once the tokens tell them from crypto. */
export type PortfolioData = { total: PortfolioMoney; assets: PortfolioAsset[] }

export type PortfolioCategory = {
  kind: PortfolioAssetKind
  total: PortfolioMoney
  sharePercent: number | null
  holdings: PortfolioHolding[]
}

/** As `PortfolioData`, with the holdings themselves. */
export type PortfolioBreakdown = { portfolioTotal: PortfolioMoney; categories: PortfolioCategory[] }

function kindOf({ holdingFormat, assetClass }: PortfolioHolding): PortfolioAssetKind {
  if (holdingFormat === 'fiat') return 'fiat'
  return assetClass === 'metal' ? 'commodities' : 'crypto'
}

/** Null as soon as one of them is not known yet. */
const valueOf = (holdings: PortfolioHolding[]): Decimal | null =>
  holdings.reduce<Decimal | null>((sum, { secondaryAmount }) => (sum && secondaryAmount !== null ? add(sum, secondaryAmount) : null), money(0))

const dollars = (amount?: Decimal | null): PortfolioMoney => ({ amount: amount && toMoney(amount), currency: 'USD' })

const isHeld = (holdings: PortfolioHolding[]): boolean => holdings.some(({ primaryAmount }) => primaryAmount !== '0')

/** Zero is said of nothing but a real one. */
function worthOf(holdings: PortfolioHolding[]): PortfolioMoney {
  const value = valueOf(holdings)
  return dollars(value?.isZero() && isHeld(holdings) ? undefined : value)
}

/** Where nothing has a value, the number of holdings counts. */
function sharePercent(holdings: PortfolioHolding[], all: PortfolioHolding[]): number | null {
  const total = valueOf(all)
  if (!total) return null
  if (!holdings.length) return 0
  return total.isZero() ? (holdings.length / all.length) * 100 : mul(div(valueOf(holdings), total), 100).toNumber()
}

/** What is left out comes from the cache; null is a portfolio without anything in it. */
export function getPortfolioBreakdown(
  portfolio: Portfolio | null | undefined = getCachedPortfolio(),
  card?: CardMoney,
  tokens: readonly SupportedToken[] = getCachedTokens(),
): PortfolioBreakdown {
  const all = holdingsOf(portfolio, card, tokens)
  const kinds = PORTFOLIO_ASSET_KINDS.filter((kind) => kind !== 'commodities' || tokens.length > 0)
  return {
    portfolioTotal: dollars(valueOf(all)),
    categories: kinds.map((kind) => {
      const holdings = all.filter((holding) => kindOf(holding) === kind)
      return { kind, total: worthOf(holdings), sharePercent: sharePercent(holdings, all), holdings }
    }),
  }
}

export function getPortfolioData(...sources: Parameters<typeof getPortfolioBreakdown>): PortfolioData {
  const { portfolioTotal, categories } = getPortfolioBreakdown(...sources)
  return {
    total: portfolioTotal,
    assets: categories.map(({ kind, total, sharePercent, holdings }) => ({
      kind,
      ...total,
      count: holdings.length,
      isHeld: isHeld(holdings),
      sharePercent,
    })),
  }
}

export const portfolioRepository = { getData: getPortfolioData, getBreakdown: getPortfolioBreakdown }

export const isPortfolioEmpty = ({ assets }: PortfolioData): boolean => assets.every(({ amount, count }) => isZero(amount) && !count)
