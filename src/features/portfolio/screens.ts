export { PortfolioBreakdownScreen } from './kind/PortfolioBreakdownScreen'
export { PortfolioAssetList } from './overview/PortfolioAssetList'
export { PortfolioChartSection } from './overview/PortfolioChartSection'
export { PortfolioScreen } from './overview/PortfolioScreen'
