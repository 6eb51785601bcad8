import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'
import { softSides } from '@/platform/app-frame'
import { LAYOUT_GLOW_GRADIENT_LAYERS, LAYOUT_GLOW_HEIGHT } from './glow-gradient'

/** Leaves with the content, but stays when the content is pulled down. */
export function LayoutGlow({ scrollY }: { scrollY?: SharedValue<number> }) {
  const follow = useAnimatedStyle(() => ({ transform: [{ translateY: scrollY ? -Math.max(scrollY.value, 0) : 0 }] }))
  return (
    // Taller than a small phone, it would let a browser push the page in front of it out of its frame.
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, !scrollY && { overflow: 'hidden' }, softSides, follow]}>
      {LAYOUT_GLOW_GRADIENT_LAYERS.map(({ id, ...gradient }) => (
        <LinearGradient key={id} {...gradient} style={{ position: 'absolute', top: 0, left: 0, right: 0, height: LAYOUT_GLOW_HEIGHT }} />
      ))}
    </Animated.View>
  )
}
