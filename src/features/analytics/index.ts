export { getDefaultAnalyticsAssetIds, selectsAll, type AnalyticsAsset } from './assets/analytics-assets'
export { AnalyticsAssetFilter } from './assets/AnalyticsAssetFilter'
export { useAnalyticsAssets } from './assets/use-analytics-assets'
