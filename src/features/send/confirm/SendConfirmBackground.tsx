/*
 * Paints the backdrop of the confirmation: the surface colour, on it either the usual glow or a
 * red gradient, and sparkles on top. The tone switches at once, whereas the sparkles fade through
 * one shared opacity.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated'
import { Overlay } from '@/ui'
import { SparkleFieldOverlay } from '@/ui/completion'
import { LAYOUT_GLOW_HEIGHT, LayoutGlow } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import { SEND_CONFIRM_SPARKLE_FADE_MS, SEND_CONFIRM_SUCCESS_BEAM_DURATION_MS } from './measures'
import { SEND_CONFIRM_SPARKLE_POINTS } from './sparkle-points'

type SendConfirmBackgroundProps = {
  tone?: 'default' | 'error'
  /** "fadeAfterBeam": they stay until the beam has reached the recipient. */
  sparkles?: 'on' | 'off' | 'fadeAfterBeam'
}

export function SendConfirmBackground({ tone = 'default', sparkles = 'on' }: SendConfirmBackgroundProps) {
  // Starts where the first `sparkles` value will end, so nothing fades at mounting.
  const light = useSharedValue(sparkles === 'on' ? 1 : 0)
  useEffect(() => {
    // 'off' and 'fadeAfterBeam' both end at 0 and differ only in the delay. A new `sparkles` value
    // assigns a new animation, which replaces the one still running.
    const fade = withTiming(sparkles === 'on' ? 1 : 0, { duration: SEND_CONFIRM_SPARKLE_FADE_MS })
    light.value = sparkles === 'fadeAfterBeam' ? withDelay(SEND_CONFIRM_SUCCESS_BEAM_DURATION_MS, fade) : fade
  }, [sparkles, light])
  const look = useAnimatedStyle(() => ({ opacity: light.value }))
  return (
    <Overlay style={{ backgroundColor: colors.surface.primary, overflow: 'hidden' }}>
      {tone === 'error' ? <LinearGradient {...ERROR_GRADIENT} style={StyleSheet.absoluteFill} /> : <LayoutGlow />}
      <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, look]}>
        <SparkleFieldOverlay points={SEND_CONFIRM_SPARKLE_POINTS} boxHeight={LAYOUT_GLOW_HEIGHT} twinkle />
      </Animated.View>
    </Overlay>
  )
}

/**
 * Colours and locations belong together in pairs, nine of each. The last colour is the surface
 * itself, so from 62 percent downwards the gradient has merged into the background.
 */
const ERROR_GRADIENT = {
  colors: ['#FF6D5E', '#FF594B', '#F8483B', '#DF392D', '#C32F25', '#982521', '#58171A', '#210913', colors.surface.primary],
  locations: [0, 0.03, 0.06, 0.1, 0.15, 0.22, 0.32, 0.45, 0.62],
} as const
