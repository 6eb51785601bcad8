import { ScrollView, type ScrollViewProps } from 'react-native'
import { useTranslation } from '@/i18n'
import { Skeleton, TapArea, Text } from '@/ui'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { ALL_RECIPIENT_FILTERS, type RecipientFilter } from '../filters'

type RecipientFilterBarProps = {
  filters?: readonly RecipientFilter[]
  activeFilter: RecipientFilter
  onFilterChange: (filter: RecipientFilter) => void
}

const CHIP_HEIGHT = 36

export function RecipientFilterBar({ filters = ALL_RECIPIENT_FILTERS, activeFilter, onFilterChange }: RecipientFilterBarProps) {
  const { t } = useTranslation()
  return (
    <ScrollView {...bar} keyboardShouldPersistTaps="handled">
      {filters.map((filter) => {
        const isActive = filter === activeFilter
        return (
          <TapArea key={filter} allowRepeatPress aria-selected={isActive} onPress={() => onFilterChange(filter)} style={[chip, isActive && { backgroundColor: colors.surface.pressed }]}>
            <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" numberOfLines={1}>
              {t(`send.recipient.filters.${filter}`)}
            </Text>
          </TapArea>
        )
      })}
    </ScrollView>
  )
}

/** Stands in until it is known whether anybody is recent, which would push the other chips aside. */
export const RecipientFilterBarSkeleton = () => (
  <ScrollView {...bar} scrollEnabled={false}>
    {[76, 84, 124, 148].map((width) => (
      <Skeleton key={width} width={width} height={CHIP_HEIGHT} radius={CHIP_HEIGHT / 2} />
    ))}
  </ScrollView>
)

const bar = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  style: { flexGrow: 0 },
  contentContainerStyle: { gap: 8, paddingHorizontal: spacingTokens.screenPadding },
} as const satisfies ScrollViewProps

const chip = { height: CHIP_HEIGHT, justifyContent: 'center', paddingHorizontal: 14, borderRadius: CHIP_HEIGHT / 2 } as const
