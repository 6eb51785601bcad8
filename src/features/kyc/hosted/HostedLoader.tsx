/*
 * Shows the app's icon, gently pulsing in the middle of the space it is given, while something
 * loads.
 */
import { View } from 'react-native'
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated'
import { UlveraIcon } from '@/icons'
import { colors } from '@/ui/tokens'

/**
 * Alternating runs each 900 ms pass back the way it came, so a full pulse takes 1800 ms and the
 * icon never jumps.
 */
const PULSE: CSSAnimationProperties = {
  animationName: { from: { opacity: 0.35, transform: [{ scale: 0.92 }] }, to: { opacity: 1, transform: [{ scale: 1.04 }] } },
  animationDuration: 900,
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
}

export const HostedLoader = () => (
  <View role="progressbar" style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
    <Animated.View style={PULSE}>
      <UlveraIcon size={48} color={colors.text.primary} />
    </Animated.View>
  </View>
)
