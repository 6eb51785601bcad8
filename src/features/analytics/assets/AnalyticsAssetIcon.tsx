import { View } from 'react-native'
import { AssetHoldingIcon } from '@/features/movements/icons'
import type { AnalyticsAsset } from './analytics-assets'

/** Takes its room even for an asset without a picture, so that names stand in line. */
export const AnalyticsAssetIcon = ({ asset, size = 40 }: { asset: AnalyticsAsset; size?: number }) => (
  <View style={{ width: size, height: size, flexShrink: 0 }}>
    <AssetHoldingIcon holding={asset} size={size} />
  </View>
)
