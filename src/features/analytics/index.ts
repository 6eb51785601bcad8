export { useAnalyticsAssets } from './assets/use-analytics-assets'
export { TransactionHistoryScreen } from './history/TransactionHistoryScreen'
