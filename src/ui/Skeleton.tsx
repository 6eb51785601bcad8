import type { DimensionValue } from 'react-native'
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated'
import { colors } from './tokens/palette'

/** One object for all, so that nothing drawn again starts its pulse anew. */
const PULSE: CSSAnimationProperties = {
  animationName: { '0%': { opacity: 0.5 }, '50%': { opacity: 0.85 }, '100%': { opacity: 0.4 } },
  animationDuration: 1400,
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
}

/** Stands in for what still loads. */
export const Skeleton = ({ width = '100%', height = 12, radius = 8 }: { width?: DimensionValue; height?: number; radius?: number }) => (
  <Animated.View style={[PULSE, { width, height, borderRadius: radius, backgroundColor: colors.surface.transparent }]} />
)
