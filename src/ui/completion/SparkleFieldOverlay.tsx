/*
 * Spreads given dots over the layout's width and, unless `boxHeight` is set, its height. Twinkling
 * dots are dealt into seven layers with their own rhythm; still ones share a single layer.
 */
import { useMemo } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useLayoutWidth } from '../layout/layout-width'
import { Overlay } from '../Overlay'
import { SparkleCircles, type SparkleCirclesProps, type SparklePoint } from './SparkleCircles'
import { dealt, SPARKLE_TWINKLE_GROUPS, useSparkleTwinkle } from './sparkle-twinkle'

type SparkleFieldOverlayProps = { points: readonly SparklePoint[]; boxHeight?: number; twinkle?: boolean }

/** Dots of the caller's own, as wide as the app, still or twinkling. */
export function SparkleFieldOverlay({ points, boxHeight, twinkle = false }: SparkleFieldOverlayProps) {
  const frame = useLayoutWidth()
  // Depends on the identity of `points`: a caller that builds a new array at each render has the
  // dots dealt and drawn again each time.
  const layers = useMemo(() => dealt(points, twinkle ? SPARKLE_TWINKLE_GROUPS : 1), [points, twinkle])
  return (
    <Overlay>
      {layers.map((layer, group) => (
        <SparkleGroup key={group} group={group} twinkle={twinkle} points={layer} width={frame.width} height={boxHeight ?? frame.height} />
      ))}
    </Overlay>
  )
}

function SparkleGroup({ group, twinkle, ...drawing }: SparkleCirclesProps & { group: number; twinkle: boolean }) {
  // When disabled, the light starts at 1, which gives opacity 0.3 + 0.7 = 1. Twinkling dots never
  // fall below 0.3 of their own opacity.
  const light = useSparkleTwinkle(group, 0, twinkle)
  const look = useAnimatedStyle(() => ({ opacity: 0.3 + 0.7 * light.value }))
  return (
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, look]}>
      <SparkleCircles {...drawing} />
    </Animated.View>
  )
}
