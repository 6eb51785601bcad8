import type { TokenOption } from '@/api'
import { AssetHoldingIcon } from '@/features/movements/icons'
import { PickerDetailedRow } from '@/ui/picker/rows'
import { formatSwapAmount } from '../session'

export const SWAP_ASSET_ROW_HEIGHT = 64

type SwapAssetListItemProps = { asset: TokenOption; selected: boolean; onSelect: (id: string) => void }

export const SwapAssetListItem = ({ asset, selected, onSelect }: SwapAssetListItemProps) => (
  <PickerDetailedRow
    height={SWAP_ASSET_ROW_HEIGHT}
    icon={<AssetHoldingIcon holding={asset} />}
    title={asset.name}
    detail={formatSwapAmount(asset.balance, asset)}
    selected={selected}
    onPress={() => onSelect(asset.id)}
  />
)
