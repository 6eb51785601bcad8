/*
 * Lays a glow over the sheen background and brightens it once on mount, from 0.55 to full opacity
 * in 900 ms. The shared value drives the style, so the fade needs no React renders.
 */
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { SheenBackground } from '@/ui/completion'
import { LayoutGlow } from '@/ui/layout'

/** The glow brightens. */
export function SwapSuccessBackground() {
  const brightness = useSharedValue(0.55)
  useEffect(() => {
    brightness.value = withTiming(1, { duration: 900, easing: Easing.out(Easing.quad) })
  }, [brightness])
  const glow = useAnimatedStyle(() => ({ opacity: brightness.value }))
  return (
    <SheenBackground>
      <Animated.View style={[StyleSheet.absoluteFill, glow]}>
        <LayoutGlow />
      </Animated.View>
    </SheenBackground>
  )
}
