import { View } from 'react-native'
import { TapArea, Text } from '@/ui'
import { SELECTED_MARK_SIZE, SelectedMark } from '@/ui/SelectedMark'
import { colors, typographyStyles } from '@/ui/tokens'
import type { AnalyticsAsset } from './analytics-assets'
import { AnalyticsAssetIcon } from './AnalyticsAssetIcon'

export const ASSET_ROW_HEIGHT = 64

export const AssetListItem = ({ asset, selected, onPress }: { asset: AnalyticsAsset; selected: boolean; onPress: () => void }) => (
  <TapArea feedback="fill" allowRepeatPress aria-selected={selected} onPress={onPress} style={ROW}>
    <AnalyticsAssetIcon asset={asset} />
    <View style={{ flex: 1, minWidth: 0 }}>
      <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
        {asset.name}
      </Text>
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
        {asset.symbol}
      </Text>
    </View>
    {selected ? <SelectedMark selected /> : <View style={UNTICKED} />}
  </TapArea>
)

const ROW = { flexDirection: 'row', alignItems: 'center', gap: 12, height: ASSET_ROW_HEIGHT, paddingHorizontal: 12 } as const

const UNTICKED = {
  width: SELECTED_MARK_SIZE,
  height: SELECTED_MARK_SIZE,
  borderRadius: SELECTED_MARK_SIZE / 2,
  borderWidth: 1.5,
  borderColor: colors.border10,
} as const
