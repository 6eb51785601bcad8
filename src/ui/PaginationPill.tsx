/*
 * Draws a row of dots, one for each slide, with the active one stretched and coloured. The parent
 * owns the active index: a press only reports the dot's index, and the dots move once activeIndex
 * changes. Without onIndexPress they merely show the position.
 */
import { useEffect } from 'react'
import { Pressable, View } from 'react-native'
import Animated, { interpolateColor, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useTranslation } from '@/i18n'
import { chosen } from '@/platform/chosen'
import { touchArea } from '@/platform/touch-area'
import { colors } from './tokens/palette'
import { appTransitionDuration } from './tokens/transition'

const PAGINATION_DOT_INACTIVE_SIZE = 8
const PAGINATION_DOT_ACTIVE_WIDTH = 16
const PAGINATION_DOT_HEIGHT = 8
const GAP = 4
const PADDING = 4
const SLOP = 8

/**
 * 8 for the dot and 4 above and below make 16, for layouts that must leave room for the pill.
 */
export const PAGINATION_PILL_HEIGHT = PAGINATION_DOT_HEIGHT + 2 * PADDING

type PaginationPillProps = { count: number; activeIndex: number; onIndexPress?: (index: number) => void }

export function PaginationPill({ count, activeIndex, onIndexPress }: PaginationPillProps) {
  const { t } = useTranslation()
  // Stands after the hook, so that the hooks run in the same order when count passes between one
  // and two. A single slide needs no dots.
  if (count <= 1) return null
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        alignSelf: 'center',
        gap: GAP,
        padding: PADDING,
        borderRadius: 100,
        backgroundColor: colors.surface.transparent,
      }}
    >
      {Array.from({ length: count }, (_, index) => (
        <Pressable
          key={index}
          role="button"
          aria-label={t('a11y.slide', { number: index + 1 })}
          {...chosen(index === activeIndex)}
          disabled={!onIndexPress}
          onPress={() => onIndexPress?.(index)}
          // Neighbours share the gap between them, or a press would go to the one drawn last.
          {...touchArea({ top: SLOP, bottom: SLOP, left: index > 0 ? GAP / 2 : SLOP, right: index < count - 1 ? GAP / 2 : SLOP })}
        >
          <PaginationDot active={index === activeIndex} />
        </Pressable>
      ))}
    </View>
  )
}

function PaginationDot({ active }: { active: boolean }) {
  // Starts at its target, so a dot that mounts as active is wide at once; only later changes are
  // animated.
  const progress = useSharedValue(active ? 1 : 0)
  useEffect(() => {
    progress.value = withTiming(active ? 1 : 0, { duration: appTransitionDuration })
  }, [active, progress])
  // The width runs from 8 to 16, so halfway it is 8 + 8 * 0.5 = 12. The colour follows the same
  // progress, which keeps the two in step.
  const shape = useAnimatedStyle(() => ({
    width: PAGINATION_DOT_INACTIVE_SIZE + (PAGINATION_DOT_ACTIVE_WIDTH - PAGINATION_DOT_INACTIVE_SIZE) * progress.value,
    backgroundColor: interpolateColor(progress.value, [0, 1], [colors.surface.transparent, colors.text.primary]),
  }))
  return <Animated.View style={[{ height: PAGINATION_DOT_HEIGHT, borderRadius: PAGINATION_DOT_HEIGHT / 2 }, shape]} />
}
