export {
  formatMoneyAmount as formatPortfolioAmount,
  formatMoneyHoldingPrimary as formatPortfolioHoldingPrimary,
  formatMoneyPercent as formatPortfolioPercent,
  formatMoneyTotal as formatPortfolioTotal,
  formatTokenAmount as formatPortfolioTokenAmount,
} from '@/money'
export { isPortfolioBreakdownKind, PORTFOLIO_ASSET_KINDS, resolveCategoryIndex, type PortfolioAssetKind } from './asset-kinds'
export { applyDisplayCurrencyToBreakdown, applyDisplayCurrencyToData } from './display-currency'
export type { PortfolioHolding } from './holdings'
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
