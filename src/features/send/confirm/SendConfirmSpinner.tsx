/*
 * Draws one arc of a circle by means of a dash pattern and turns the whole drawing without end.
 */
import { useEffect } from 'react'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated'
import { Circle, Svg } from 'react-native-svg'
import { colors } from '@/ui/tokens'

const STROKE = 2

/** A quarter of a ring that turns. */
export function SendConfirmSpinner({ size = 24, color = colors.button.primaryText }: { size?: number; color?: string }) {
  const turn = useSharedValue(0)
  useEffect(() => {
    // -1 repeats forever, and `false` begins each round at 0 again instead of turning back. The
    // jump from 360 to 0 cannot be seen, and linear easing avoids a halt between rounds.
    turn.value = withRepeat(withTiming(360, { duration: 900, easing: Easing.linear }), -1, false)
  }, [turn])
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }))
  // Half of the stroke lies outside the radius: a size of 24 gives 11, and the outer edge just
  // touches 12.
  const radius = (size - STROKE) / 2
  // Dash and gap add up to the full circumference, so exactly one arc appears: for a radius of 11
  // about 17.3 drawn and 51.8 left open.
  const quarter = (Math.PI * radius) / 2
  return (
    <Animated.View style={[{ width: size, height: size }, turning]}>
      <Svg width={size} height={size}>
        <Circle cx={size / 2} cy={size / 2} r={radius} stroke={color} strokeWidth={STROKE} strokeLinecap="round" strokeDasharray={[quarter, 3 * quarter]} fill="none" />
      </Svg>
    </Animated.View>
  )
}
