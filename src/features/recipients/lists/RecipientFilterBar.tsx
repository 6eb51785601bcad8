/*
 * Draws a sideways scrolling row of filter chips and brings a pressed chip into full view. Each
 * chip remembers its place from its layout and hands it over on a press; `useReveal` compares it
 * with the visible part of the row and scrolls if needed. Those measures live in refs, so
 * scrolling renders nothing. The active filter belongs to the parent.
 */
import { useRef } from 'react'
import { ScrollView, View, type ScrollViewProps } from 'react-native'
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
const { screenPadding } = spacingTokens

export function RecipientFilterBar({ filters = ALL_RECIPIENT_FILTERS, activeFilter, onFilterChange }: RecipientFilterBarProps) {
  const { t } = useTranslation()
  const { scrollView, reveal } = useReveal()
  return (
    <ScrollView {...bar} {...scrollView} keyboardShouldPersistTaps="handled">
      {filters.map((filter) => (
        <FilterChip
          key={filter}
          isActive={filter === activeFilter}
          onPress={(place) => {
            reveal(place)
            onFilterChange(filter)
          }}
        >
          {t(`send.recipient.filters.${filter}`)}
        </FilterChip>
      ))}
    </ScrollView>
  )
}

type Place = { x: number; width: number }

function FilterChip({ isActive, onPress, children }: { isActive: boolean; onPress: (place: Place) => void; children: string }) {
  // Measured on the outer view, which sits directly in the scrolled content, so `x` can be
  // compared with the scroll offset.
  const place = useRef<Place>({ x: 0, width: 0 })
  return (
    <View onLayout={({ nativeEvent }) => (place.current = nativeEvent.layout)}>
      <TapArea allowRepeatPress aria-selected={isActive} onPress={() => onPress(place.current)} style={[chip, isActive && { backgroundColor: colors.surface.pressed }]}>
        <Text {...typographyStyles.subheadlineMedium} color="$textPrimary" numberOfLines={1}>
          {children}
        </Text>
      </TapArea>
    </View>
  )
}

/** Scrolls only for a chip that is cut off: others stay beneath the finger. */
function useReveal() {
  const ref = useRef<ScrollView>(null)
  // The visible window: `x` is the scroll offset and `width` the width of the bar, not of its
  // content.
  const seen = useRef<Place>({ x: 0, width: 0 })
  return {
    scrollView: {
      ref,
      scrollEventThrottle: 16,
      onLayout: ({ nativeEvent }) => void (seen.current.width = nativeEvent.layout.width),
      onScroll: ({ nativeEvent }) => void (seen.current.x = nativeEvent.contentOffset.x),
    } satisfies ScrollViewProps & { ref: object },
    reveal({ x, width }: Place) {
      // The offsets that would just show the chip's left and right edge, padding included. Say the
      // padding is 16, the bar 360 wide and the chip at 300 with a width of 100: `first` is 284
      // and `last` is 56, so from offset 0 the row scrolls to 56.
      const [first, last] = [x - screenPadding, x + width + screenPadding - seen.current.width]
      // The left edge is checked first, so a chip too wide for the bar shows its beginning.
      if (first < seen.current.x) ref.current?.scrollTo({ x: first })
      else if (last > seen.current.x) ref.current?.scrollTo({ x: last })
    },
  }
}

/** Stands in until it is known whether anybody is recent, which would push the other chips aside. */
export const RecipientFilterBarSkeleton = () => (
  <ScrollView {...bar} scrollEnabled={false}>
    {[76, 84, 124, 148].map((width) => (
      <Skeleton key={width} width={width} height={CHIP_HEIGHT} radius={CHIP_HEIGHT / 2} />
    ))}
  </ScrollView>
)

/**
 * Shared with the skeleton, so the chips take over its spacing. `flexGrow: 0` keeps the bar from
 * filling the height of its column, as a scroll view otherwise would.
 */
const bar = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  style: { flexGrow: 0 },
  contentContainerStyle: { gap: 8, paddingHorizontal: screenPadding },
} as const satisfies ScrollViewProps

const chip = { height: CHIP_HEIGHT, justifyContent: 'center', paddingHorizontal: 14, borderRadius: CHIP_HEIGHT / 2 } as const
