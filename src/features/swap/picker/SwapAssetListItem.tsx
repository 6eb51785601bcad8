import { View } from 'react-native'
import type { TokenOption } from '@/api'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { Text } from '@/ui'
import { PickerOptionRow } from '@/ui/picker/rows'
import { typographyStyles } from '@/ui/tokens'
import { formatSwapAmount } from '../session'

export const SWAP_ASSET_ROW_HEIGHT = 64

type SwapAssetListItemProps = { asset: TokenOption; selected: boolean; onSelect: (id: string) => void }

export const SwapAssetListItem = ({ asset, selected, onSelect }: SwapAssetListItemProps) => (
  <PickerOptionRow height={SWAP_ASSET_ROW_HEIGHT} selected={selected} onPress={() => onSelect(asset.id)}>
    <View style={ICON_SLOT}>
      <AssetHoldingIcon holding={asset} />
    </View>
    <View style={{ flex: 1, minWidth: 0 }}>
      <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
        {asset.name}
      </Text>
      <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
        {formatSwapAmount(asset.balance, asset)}
      </Text>
    </View>
  </PickerOptionRow>
)

/** Names stand in line beside an asset without a picture, too. */
const ICON_SLOT = { width: 40, height: 40, flexShrink: 0 } as const
