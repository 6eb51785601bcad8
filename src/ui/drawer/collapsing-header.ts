import { Extrapolation, interpolate, useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { outOfReach, withinReach } from '@/platform/out-of-reach'

export type CollapsingHeaderConfig = {
  /** The height of the large title. Once it has scrolled away, the compact one is there; 0 means not measured yet. */
  threshold: number
  /** How long before the threshold the compact title begins to appear. */
  fadeOffset: number
  /** How far the large title has moved at the threshold. */
  translateY: number
}

const COMPACT_RISE = 8

export function useCollapsingHeroStyle(scrollY: SharedValue<number>, { threshold, fadeOffset, translateY }: CollapsingHeaderConfig) {
  return useAnimatedStyle(() => {
    if (threshold <= 0) return { opacity: 1, transform: [{ translateY: 0 }] }
    return {
      opacity: interpolate(scrollY.value, [0, Math.max(1, threshold - fadeOffset)], [1, 0], Extrapolation.CLAMP),
      transform: [{ translateY: interpolate(scrollY.value, [0, threshold], [0, translateY], Extrapolation.CLAMP) }],
    }
  })
}

export function useCollapsingCompactHeaderStyle(scrollY: SharedValue<number>, { threshold, fadeOffset }: CollapsingHeaderConfig) {
  return useAnimatedStyle(() => {
    const from = Math.max(0, threshold - fadeOffset)
    const progress = threshold <= 0 ? 0 : interpolate(scrollY.value, [from, threshold], [0, 1], Extrapolation.CLAMP)
    return {
      opacity: progress,
      transform: [{ translateY: (1 - progress) * COMPACT_RISE }],
      ...(progress > 0 ? withinReach : outOfReach),
    }
  })
}

export function useHeaderBlurStyle(scrollY: SharedValue<number>) {
  return useAnimatedStyle(() => ({ opacity: interpolate(scrollY.value, [0, 24], [0, 1], Extrapolation.CLAMP) }))
}
