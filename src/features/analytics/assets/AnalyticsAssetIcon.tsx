import { AssetHoldingIcon } from '@/features/activity/icons'
import type { AnalyticsAsset } from './analytics-assets'

export const AnalyticsAssetIcon = ({ asset, size = 40 }: { asset: AnalyticsAsset; size?: number }) => <AssetHoldingIcon holding={asset} size={size} />
