import { useCallback, useMemo, useState } from 'react'
import { View } from 'react-native'
import { ASSET_CLASSES, type AssetClass, type TokenOption } from '@/api'
import { useTranslation } from '@/i18n'
import { BottomDrawer, SearchInput } from '@/ui'
import { ChipTabs } from '@/ui/ChipTabs'
import { PickerEmptyState } from '@/ui/picker/rows'
import { foundAssets } from './found-assets'
import { SWAP_ASSET_ROW_HEIGHT, SwapAssetListItem } from './SwapAssetListItem'

type SwapAssetPickerProps = {
  assets: readonly TokenOption[]
  value: string | null
  open: boolean
  /** Read only when the picker is made, like the empty search. */
  initialTab?: AssetClass
  onOpenChange: (open: boolean) => void
  onValueChange: (id: string) => void
}

export function SwapAssetPicker({ assets, value, open, initialTab = 'fiat', onOpenChange, onValueChange }: SwapAssetPickerProps) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  const [tab, setTab] = useState(initialTab)
  const found = useMemo(() => foundAssets(assets, tab, search), [assets, tab, search])
  const isSearching = search.trim() !== ''

  const select = useCallback(
    (id: string) => {
      onValueChange(id)
      onOpenChange(false)
    },
    [onValueChange, onOpenChange],
  )
  const renderItem = useCallback((asset: TokenOption) => <SwapAssetListItem asset={asset} selected={asset.id === value} onSelect={select} />, [value, select])

  return (
    <BottomDrawer
      open={open}
      onOpenChange={onOpenChange}
      title={t('swap.assetPickerTitle')}
      extendContentBottom
      pinned={
        <View style={{ gap: 16 }}>
          <SearchInput value={search} onChangeText={setSearch} placeholder={t('swap.searchPlaceholder')} />
          {!isSearching && <ChipTabs tabs={ASSET_CLASSES.map((key) => ({ key, label: t(`swap.tabs.${key}`) }))} active={tab} onChange={setTab} />}
        </View>
      }
      list={{
        data: found,
        rowHeight: SWAP_ASSET_ROW_HEIGHT,
        keyExtractor: idOf,
        renderItem,
        empty: isSearching ? <PickerEmptyState title={t('swap.empty.title')} subtitle={t('swap.empty.subtitle')} /> : <PickerEmptyState title={t('swap.empty.tab')} />,
      }}
    />
  )
}

const idOf = ({ id }: TokenOption) => id
