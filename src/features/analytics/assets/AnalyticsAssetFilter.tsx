/*
 * Shows a card with the current selection in words, and opens a picker from it. The selection
 * belongs to the parent: this component passes it to the card's label and to the picker, and hands
 * the applied ids straight back up. Its own state is just whether the picker is open and how often
 * it has been opened.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { ChevronRightIcon } from '@/icons'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'
import { getAnalyticsSelectionLabel, type AnalyticsAsset } from './analytics-assets'
import { AnalyticsAssetPicker } from './AnalyticsAssetPicker'

type AnalyticsAssetFilterProps = {
  assets: readonly AnalyticsAsset[]
  selectedAssetIds: readonly string[]
  onSelectedAssetIdsChange: (ids: string[]) => void
}

/** Names the assets that a screen shows, and lets the person choose others. */
export function AnalyticsAssetFilter({ assets, selectedAssetIds, onSelectedAssetIdsChange }: AnalyticsAssetFilterProps) {
  const { t } = useTranslation()
  const [isOpen, setOpen] = useState(false)
  // Serves as the picker's key, so that a new number makes a new picker.
  const [openings, setOpenings] = useState(0)
  // The first press takes the key from 0 to 1, which drops the old picker with its unapplied ticks
  // and its search, and copies the current selection afresh. Closing leaves the key alone, so the
  // same drawer stays mounted as it closes.
  const openFresh = () => {
    setOpenings(openings + 1)
    setOpen(true)
  }
  const counted = (count: number) => t('analytics.assetsCount', { count })
  return (
    <>
      <TapArea onPress={openFresh} pressedOpacity={0.85} style={CARD}>
        <View style={{ flex: 1, gap: 2 }}>
          <Text {...typographyStyles.footnoteMedium} color="$textTertiary" numberOfLines={1}>
            {t('analytics.showing')}
          </Text>
          <Text {...typographyStyles.subheadlineEmphasized} color="$textPrimary" numberOfLines={1}>
            {getAnalyticsSelectionLabel(selectedAssetIds, assets, t('analytics.allAssets'), counted)}
          </Text>
        </View>
        <ChevronRightIcon size={16} color={colors.text.muted} />
      </TapArea>
      <AnalyticsAssetPicker
        key={openings}
        open={isOpen}
        onOpenChange={setOpen}
        assets={assets}
        selectedAssetIds={selectedAssetIds}
        onApply={onSelectedAssetIdsChange}
      />
    </>
  )
}

const CARD = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  marginTop: 8,
  marginHorizontal: 16,
  paddingHorizontal: 16,
  paddingVertical: 12,
  borderRadius: 24,
  backgroundColor: colors.surface.secondary,
} as const
