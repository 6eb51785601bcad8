/*
 * Draws one billing cycle as a card to tap, with its price for a month and, where given, a total
 * and a badge. It keeps no state: `selected` comes from the parent, and a tap only calls
 * `onSelect`.
 */
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { TapArea, Text } from '@/ui'
import { colors, typographyStyles } from '@/ui/tokens'

type CycleCardProps = {
  label: string
  /** For a month. */
  price: string
  /**
   * Without it the line is left out, and no space is kept for it.
   */
  total?: string
  badge?: string
  /**
   * Has to be readable on `accent`, which fills the badge.
   */
  badgeTextColor?: string
  selected: boolean
  accent: string
  onSelect: () => void
}

/**
 * The badge comes after the tap area, so it lies over it, and lets touches through to the card. It
 * is 28 high and starts 14 above the card, so the card's upper edge runs through its middle. The
 * row around the cards needs room for those 14.
 */
export function CycleCard({ label, price, total, badge, badgeTextColor, selected, accent, onSelect }: CycleCardProps) {
  const { t } = useTranslation()
  return (
    <View style={{ flex: 1, minWidth: 0 }}>
      <TapArea
        allowRepeatPress
        aria-selected={selected}
        onPress={onSelect}
        style={{
          flexGrow: 1,
          paddingHorizontal: 12,
          paddingTop: 20,
          paddingBottom: 12,
          borderRadius: 20,
          borderWidth: 1,
          borderColor: selected ? accent : colors.border10,
          backgroundColor: colors.surface.secondary,
        }}
      >
        <Text {...typographyStyles.footnoteMedium} color="$textSecondary" numberOfLines={1}>
          {label}
        </Text>
        {/* On a narrow screen, large letters take a second line. */}
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline' }}>
          <Text {...typographyStyles.title3Emphasized} color="$textPrimary">
            {price}
          </Text>
          <Text {...typographyStyles.caption1Emphasized} color="$textTertiary">
            {t('plans.billing.perMonth')}
          </Text>
        </View>
        {total ? (
          <Text {...typographyStyles.caption2Regular} color="$textTertiary" numberOfLines={1}>
            {total}
          </Text>
        ) : null}
      </TapArea>
      {badge ? (
        <View
          pointerEvents="none"
          style={{ position: 'absolute', top: -14, left: 12, height: 28, justifyContent: 'center', paddingHorizontal: 10, borderRadius: 14, backgroundColor: accent }}
        >
          <Text {...typographyStyles.footnoteEmphasized} numberOfLines={1} style={{ color: badgeTextColor }}>
            {badge}
          </Text>
        </View>
      ) : null}
    </View>
  )
}
