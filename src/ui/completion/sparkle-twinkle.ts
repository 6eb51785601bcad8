import { useEffect } from 'react'
import { cancelAnimation, Easing, useSharedValue, withDelay, withRepeat, withSequence, withTiming, type SharedValue } from 'react-native-reanimated'

export const SPARKLE_TWINKLE_GROUPS = 7

/** Deals things out in turn, so that each group is spread over the whole field. */
export const dealt = <T>(things: readonly T[], groups: number): T[][] =>
  Array.from({ length: groups }, (_, group) => things.filter((_thing, index) => index % groups === group))

/** Swings between 0 and 1 without end. Each group has its own start and pace. */
export function useSparkleTwinkle(group: number, baseDelayMs = 0, enabled = true): SharedValue<number> {
  const twinkle = useSharedValue(enabled ? 0 : 1)
  useEffect(() => {
    if (!enabled) return
    const period = 1500 + 430 * group
    const swing = (to: number, share: number) => withTiming(to, { duration: share * period, easing: Easing.inOut(Easing.sin) })
    twinkle.value = withDelay(baseDelayMs + 610 * group, withRepeat(withSequence(swing(1, 0.45), swing(0, 0.55)), -1))
    return () => cancelAnimation(twinkle)
  }, [twinkle, group, baseDelayMs, enabled])
  return twinkle
}
