/*
 * Draws the two titles of the analytics screen, a large one in the page and a compact one in the
 * bar at the top. Both follow the same scroll value with the same collapse settings, so that they
 * change places at one point. Title and date range are the same texts in both, while the close
 * button stands in the bar alone.
 */
import { View } from 'react-native'
import Animated, { type SharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useTranslation } from '@/i18n'
import { CalendarIcon } from '@/icons'
import { Text } from '@/ui'
import { Disc } from '@/ui/Disc'
import { APP_HEADER_CIRCLE_BUTTON_SIZE, AppHeaderCloseButton } from '@/ui/header-buttons'
import { useCollapsingCompactHeaderStyle, useCollapsingHeroStyle, type CollapsingHeaderConfig } from '@/ui/layout'
import { colors, spacingTokens, typographyStyles } from '@/ui/tokens'
import { getAnalyticsDateRangeLabel, type AnalyticsDatePreset } from './date-ranges'

/**
 * Both parts need the same scroll value; with two different ones the titles would not change
 * places together.
 */
type ScrollLinked = { scrollY: SharedValue<number>; datePreset: AnalyticsDatePreset }

/** When the large title gives way to the compact one. */
const COLLAPSE: CollapsingHeaderConfig = { threshold: 120, fadeOffset: 32, translateY: -12 }

export function AnalyticsHero({ scrollY, datePreset }: ScrollLinked) {
  const { t } = useTranslation()
  // Sits on the whole block, so the date and its calendar go with the title.
  const leaves = useCollapsingHeroStyle(scrollY, COLLAPSE)
  return (
    <Animated.View style={[{ padding: 16, gap: 6 }, leaves]}>
      <Text {...typographyStyles.lTitleEmphasized} color="$textPrimary" role="heading">
        {t('analytics.title')}
      </Text>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Text {...typographyStyles.subheadlineMedium} color="$textSecondary">
          {getAnalyticsDateRangeLabel(datePreset)}
        </Text>
        <Disc size={24} color={colors.surface.transparent}>
          <CalendarIcon size={16} color={colors.text.tertiary} />
        </Disc>
      </View>
    </Animated.View>
  )
}

/**
 * Box-none lets touches on the bare parts of the bar through to what lies below. The empty view at
 * the end is as wide as the button, which keeps the title in the middle.
 */
export function AnalyticsStickyHeader({ scrollY, datePreset, onClose }: ScrollLinked & { onClose: () => void }) {
  const { t } = useTranslation()
  // An inset of 47 puts the button's row 59 from the top edge.
  const { top } = useSafeAreaInsets()
  // The block that wears this style is hidden from screen readers, since the large title already
  // is the heading.
  const comes = useCollapsingCompactHeaderStyle(scrollY, COLLAPSE)
  return (
    <View pointerEvents="box-none" style={{ paddingTop: top + 12, paddingHorizontal: spacingTokens.screenPadding, paddingBottom: 4 }}>
      <View pointerEvents="box-none" style={{ flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: APP_HEADER_CIRCLE_BUTTON_SIZE }}>
        <AppHeaderCloseButton onPress={onClose} accessibilityLabel={t('analytics.close')} />
        <Animated.View aria-hidden style={[{ flex: 1, alignItems: 'center', gap: 2 }, comes]}>
          <Text {...typographyStyles.subheadlineRegular} color="$textPrimary">
            {t('analytics.title')}
          </Text>
          <Text {...typographyStyles.footnoteRegular} color="$textSecondary">
            {getAnalyticsDateRangeLabel(datePreset)}
          </Text>
        </Animated.View>
        <View style={{ width: APP_HEADER_CIRCLE_BUTTON_SIZE, flexShrink: 0 }} />
      </View>
    </View>
  )
}
