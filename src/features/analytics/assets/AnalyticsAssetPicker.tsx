/*
 * Lets the person tick assets in a drawer, on a draft that the parent does not see until it is
 * applied. Class and search narrow the assets to those in view; row taps and the chip then edit
 * the draft, which spans all classes. Applying sends the whole draft, ticks out of view included,
 * and closes the drawer.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { ASSET_CLASSES, type AssetClass } from '@/api'
import { useTranslation } from '@/i18n'
import { BottomDrawer, Button, SearchInput } from '@/ui'
import { Chip } from '@/ui/Chip'
import { ChipTabs } from '@/ui/ChipTabs'
import { PickerEmptyState } from '@/ui/picker/rows'
import { bulkToggled, filterAnalyticsAssets, toggled, type AnalyticsAsset } from './analytics-assets'
import { ASSET_ROW_HEIGHT, AssetListItem } from './AssetListItem'

type AnalyticsAssetPickerProps = {
  open: boolean
  onOpenChange: (open: boolean) => void
  assets: readonly AnalyticsAsset[]
  selectedAssetIds: readonly string[]
  onApply: (ids: string[]) => void
}

/** Ticks count once they are applied. What it begins with is read only when it is made. */
export function AnalyticsAssetPicker({ open, onOpenChange, assets, selectedAssetIds, onApply }: AnalyticsAssetPickerProps) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  const [assetClass, setAssetClass] = useState<AssetClass>('fiat')
  // A copy, so that closing without applying leaves the parent's selection as it was.
  const [pending, setPending] = useState([...selectedAssetIds])
  const inView = filterAnalyticsAssets(assets, assetClass, search)
  // One tick in view is enough for the chip to clear instead of select, the same choice that
  // bulkToggled makes. With USDC ticked and EURC not, it offers to clear.
  const clears = inView.some(({ id }) => pending.includes(id))
  // The button is disabled while the draft is empty, so this sends at least one id; none at all
  // would read as everything.
  const apply = () => {
    onApply(pending)
    onOpenChange(false)
  }
  return (
    <BottomDrawer
      open={open}
      onOpenChange={onOpenChange}
      title={t('analytics.assetFilterTitle')}
      subtitle={t('analytics.assetFilterSubtitle')}
      extendContentBottom
      pinned={
        <View style={{ gap: 12 }}>
          <SearchInput value={search} onChangeText={setSearch} placeholder={t('analytics.assetSearchPlaceholder')} />
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <ChipTabs tabs={ASSET_CLASSES.map((key) => ({ key, label: t(`analytics.tabs.${key}`) }))} active={assetClass} onChange={setAssetClass} />
            {inView.length > 0 && (
              <Chip filled={clears} quiet={!clears} onPress={() => setPending(bulkToggled(pending, inView))}>
                {t(clears ? 'analytics.clear' : 'analytics.selectAll')}
              </Chip>
            )}
          </View>
        </View>
      }
      list={{
        data: inView,
        rowHeight: ASSET_ROW_HEIGHT,
        keyExtractor: ({ id }) => id,
        // Built on the latest draft, so quick taps on two rows both count even before the list is
        // drawn again.
        renderItem: (asset) => <AssetListItem asset={asset} selected={pending.includes(asset.id)} onPress={() => setPending((ids) => toggled(ids, asset.id))} />,
        empty: <PickerEmptyState title={t('analytics.assetSearchEmptyTitle')} subtitle={t('analytics.assetSearchEmptySubtitle')} />,
      }}
      footer={
        <Button fullWidth disabled={!pending.length} onPress={apply}>
          {t('analytics.apply')}
        </Button>
      }
    />
  )
}
