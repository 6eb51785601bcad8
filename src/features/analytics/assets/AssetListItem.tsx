/*
 * Draws one asset as a row that can be pressed, with an icon, two lines of text and a tick mark.
 * It holds no state: the caller says whether it is selected and what a press does.
 */
import { View } from 'react-native'
import { TapArea, TwoLines } from '@/ui'
import { SELECTED_MARK_SIZE, SelectedMark } from '@/ui/SelectedMark'
import { colors } from '@/ui/tokens'
import type { AnalyticsAsset } from './analytics-assets'
import { AnalyticsAssetIcon } from './AnalyticsAssetIcon'

/**
 * The picker's list is told this height for its rows, so the row's style must use the same number.
 */
export const ASSET_ROW_HEIGHT = 64

export const AssetListItem = ({ asset, selected, onPress }: { asset: AnalyticsAsset; selected: boolean; onPress: () => void }) => (
  <TapArea feedback="fill" allowRepeatPress aria-selected={selected} onPress={onPress} style={ROW}>
    <AnalyticsAssetIcon asset={asset} />
    <TwoLines upper={asset.name} lower={asset.symbol} />
    {selected ? <SelectedMark selected /> : <View style={UNTICKED} />}
  </TapArea>
)

const ROW = { flexDirection: 'row', alignItems: 'center', gap: 12, height: ASSET_ROW_HEIGHT, paddingHorizontal: 12 } as const

/**
 * As large as the mark that replaces it, so a tick does not shift the text.
 */
const UNTICKED = {
  width: SELECTED_MARK_SIZE,
  height: SELECTED_MARK_SIZE,
  borderRadius: SELECTED_MARK_SIZE / 2,
  borderWidth: 1.5,
  borderColor: colors.border10,
} as const
