import type { ReactNode } from 'react'
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated'

const INACTIVE_OPACITY = 0.4
const INACTIVE_SCALE = 0.8

/** Dims and shrinks a slide with its distance from the centre, counted in slides. */
export function CarouselSlideFocus({ animationValue, children }: { animationValue: SharedValue<number>; children: ReactNode }) {
  const focus = useAnimatedStyle(() => {
    const distance = Math.min(Math.abs(animationValue.value), 1)
    return {
      opacity: 1 - (1 - INACTIVE_OPACITY) * distance,
      transform: [{ scale: 1 - (1 - INACTIVE_SCALE) * distance }],
    }
  })
  return <Animated.View style={[{ width: '100%' }, focus]}>{children}</Animated.View>
}
