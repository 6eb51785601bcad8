/*
 * Draws the dots of a success burst and moves them in groups. The places are worked out per origin
 * and dealt into seven layers, each a still drawing. Two shared values drive all layers: `burst`
 * lights them and `spread` scales them out from the origin, while each layer adds a twinkle of its
 * own. The spread ends at 280 + 720 = 1000 ms, which is also the base delay of the twinkling.
 */
import { memo, useEffect, useMemo, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withDelay, withTiming, type SharedValue } from 'react-native-reanimated'
import { Overlay } from '../Overlay'
import { COMPLETION_PARTICLES } from './particles'
import { SparkleCircles, type SparkleCirclesProps, type SparklePoint } from './SparkleCircles'
import { dealt, SPARKLE_TWINKLE_GROUPS, useSparkleTwinkle } from './sparkle-twinkle'
import { COMPLETION_BURST_MS, COMPLETION_CALM_START_MS, COMPLETION_DISPERSE_DELAY_MS, COMPLETION_DISPERSE_MS } from './timing'

export const COMPLETION_AMOUNT_ORIGIN_Y = 0.5
const COMPLETION_PARTICLE_SIZE = 1.5

/**
 * Angle 0 and distance 0.2 give x = 0.7 at the height of the origin. Distances go up to 0.65, so a
 * dot may come to rest outside the box.
 */
const pointsAround = (originY: number): SparklePoint[] =>
  COMPLETION_PARTICLES.map(({ angle, distance, peakOpacity }) => ({
    x: 0.5 + Math.cos(angle) * distance,
    y: originY + Math.sin(angle) * distance,
    r: COMPLETION_PARTICLE_SIZE / 2,
    opacity: peakOpacity,
  }))

/** Dots that fly out from behind the amount and then twinkle. They start when the overlay appears, and never again. */
export const CompletionSparkleOverlay = memo(function CompletionSparkleOverlay({ originY = COMPLETION_AMOUNT_ORIGIN_Y }: { originY?: number }) {
  // Zero until the first layout. No group is mounted before that, because the places are fractions
  // of this size.
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 })
  const burst = useSharedValue(0)
  const spread = useSharedValue(0)
  // Shared values keep their identity, so a new `originY` moves the dots without playing the burst
  // again.
  useEffect(() => {
    burst.value = withTiming(1, { duration: COMPLETION_BURST_MS, easing: Easing.out(Easing.cubic) })
    spread.value = withDelay(COMPLETION_DISPERSE_DELAY_MS, withTiming(1, { duration: COMPLETION_DISPERSE_MS, easing: Easing.out(Easing.quad) }))
  }, [burst, spread])
  const layers = useMemo(() => dealt(pointsAround(originY), SPARKLE_TWINKLE_GROUPS), [originY])

  return (
    <Overlay>
      <View style={StyleSheet.absoluteFill} onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}>
        {width > 0 && height > 0 && layers.map((points, group) => <CompletionSparkleGroup key={group} {...{ group, points, width, height, originY, burst, spread }} />)}
      </View>
    </Overlay>
  )
})

type GroupProps = SparkleCirclesProps & { group: number; originY: number; burst: SharedValue<number>; spread: SharedValue<number> }

/** One drawing that never changes; only its opacity and scale move. */
function CompletionSparkleGroup({ group, originY, burst, spread, ...drawing }: GroupProps) {
  // The delay counts from the mount of the group, which follows the first layout.
  const twinkle = useSparkleTwinkle(group, COMPLETION_CALM_START_MS)
  const look = useAnimatedStyle(() => {
    // Full light is reached at 35 % of the burst. `calm` runs from 0.1925 to 0.7425 with the
    // twinkle, and `spread` blends from full light towards it: with the twinkle at 0, the opacity
    // is 1 at spread 0, about 0.6 at spread 0.5 and 0.1925 at spread 1.
    const lit = Math.min(burst.value / 0.35, 1)
    const calm = 0.55 * (0.35 + twinkle.value)
    return { opacity: Math.min(lit * (1 + (calm - 1) * spread.value), 1), transform: [{ scale: spread.value }] }
  })
  // The scale must start from the point the dots were computed around, or they would not seem to
  // fly out of it.
  return (
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, { transformOrigin: `50% ${originY * 100}%` }, look]}>
      <SparkleCircles {...drawing} />
    </Animated.View>
  )
}
