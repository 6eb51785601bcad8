import MaskedView from '@react-native-masked-view/masked-view'
import { BlurTargetView, BlurView } from 'expo-blur'
import { LinearGradient } from 'expo-linear-gradient'
import type { RefObject } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import Animated, { type AnimatedStyle } from 'react-native-reanimated'

/** The region that a frost blurs. Frosts stand after it, beside it, so that they never blur themselves. */
export { BlurTargetView }

export type BlurTarget = RefObject<View | null>

export type FrostProps = {
  blurTarget: BlurTarget
  /** The edge that is soft. */
  fade: 'top' | 'bottom'
  /** Its opacity goes here and not on a parent, or browsers draw no frost at all. */
  style?: StyleProp<AnimatedStyle<ViewStyle>>
}

export const SOFT_EDGE = 24

/** Fills its parent with a dark blur of what lies below. */
export function Frost({ blurTarget, fade, style }: FrostProps) {
  const solid = <View key="solid" style={{ flex: 1, backgroundColor: 'black' }} />
  const edge = <LinearGradient key="edge" colors={fade === 'bottom' ? ['black', 'transparent'] : ['transparent', 'black']} style={{ height: SOFT_EDGE }} />
  return (
    <Animated.View pointerEvents="none" style={[StyleSheet.absoluteFill, style]}>
      <MaskedView style={StyleSheet.absoluteFill} maskElement={<View style={{ flex: 1 }}>{fade === 'bottom' ? [solid, edge] : [edge, solid]}</View>}>
        <BlurView
          blurTarget={blurTarget}
          tint="systemUltraThinMaterialDark"
          intensity={25}
          blurReductionFactor={2}
          blurMethod="dimezisBlurView"
          style={StyleSheet.absoluteFill}
        />
      </MaskedView>
    </Animated.View>
  )
}
