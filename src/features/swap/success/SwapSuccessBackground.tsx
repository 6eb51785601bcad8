import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Overlay } from '@/ui'
import { LayoutGlow } from '@/ui/layout'
import { colors } from '@/ui/tokens'

/** The app's glow, which brightens, under a white sheen. */
export function SwapSuccessBackground() {
  const brightness = useSharedValue(0.55)
  useEffect(() => {
    brightness.value = withTiming(1, { duration: 900, easing: Easing.out(Easing.quad) })
  }, [brightness])
  const glow = useAnimatedStyle(() => ({ opacity: brightness.value }))
  return (
    <Overlay style={{ backgroundColor: colors.surface.primary }}>
      <Animated.View style={[StyleSheet.absoluteFill, glow]}>
        <LayoutGlow />
      </Animated.View>
      <LinearGradient colors={['rgba(255, 255, 255, 0.2)', 'rgba(255, 255, 255, 0)']} locations={[0, 0.3639]} style={StyleSheet.absoluteFill} />
    </Overlay>
  )
}
