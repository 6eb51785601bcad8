import { useEffect } from 'react'
import { Easing, useAnimatedStyle, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated'
import { COMPLETION_BURST_MS } from './timing'

const fadedIn = (duration: number) => withTiming(1, { duration, easing: Easing.out(Easing.cubic) })

/** The style of a text that rises to its place and fades in, some time after it has appeared. */
export function useCompletionReveal(delayMs: number, fromY = 16) {
  const opacity = useSharedValue(0)
  const offset = useSharedValue(fromY)
  useEffect(() => {
    opacity.value = withDelay(delayMs, fadedIn(380))
    offset.value = withDelay(delayMs, withSpring(0, { damping: 18, stiffness: 150, mass: 0.75 }))
  }, [delayMs, fromY, opacity, offset])
  return useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ translateY: offset.value }] }))
}

/** The style of the large amount, which grows out of the burst. */
export function useCompletionAmountReveal() {
  const opacity = useSharedValue(0)
  const scale = useSharedValue(0.88)
  useEffect(() => {
    const delay = 0.35 * COMPLETION_BURST_MS
    opacity.value = withDelay(delay, fadedIn(360))
    scale.value = withDelay(delay, withSpring(1, { damping: 14, stiffness: 130 }))
  }, [opacity, scale])
  return useAnimatedStyle(() => ({ opacity: opacity.value, transform: [{ scale: scale.value }] }))
}
