export { formatPortfolioAmount, formatPortfolioHoldingPrimary, formatPortfolioPercent, formatPortfolioTokenAmount, formatPortfolioTotal } from './formatters'
export { isPortfolioBreakdownKind, PORTFOLIO_ASSET_KINDS, resolveCategoryIndex, type PortfolioAssetKind } from './asset-kinds'
export { applyDisplayCurrencyToBreakdown, applyDisplayCurrencyToData } from './display-currency'
export type { PortfolioHolding } from './holdings'
export { PortfolioHoldingIcon } from './PortfolioHoldingIcon'
export {
  getPortfolioBreakdown,
  getPortfolioData,
  isPortfolioEmpty,
  portfolioRepository,
  type PortfolioAsset,
  type PortfolioBreakdown,
  type PortfolioCategory,
  type PortfolioData,
  type PortfolioMoney,
} from './portfolio-repository'
export { usePortfolioBreakdown, usePortfolioData } from './use-portfolio-record'
export { useWholeMoney, type CardMoney, type MissingMoney } from './use-whole-money'
