export { PortfolioBreakdownScreen } from './kind/PortfolioBreakdownScreen'
export { PortfolioScreen } from './overview/PortfolioScreen'
