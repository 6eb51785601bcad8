import { View, StyleSheet } from 'react-native'
import { AnimationPlayer } from '@/platform/AnimationPlayer'
import { LayoutGlow } from '@/ui/layout'
import { colors } from '@/ui/tokens'
import splash from '../../assets/splash.json'

/** Plays once if somebody waits for its end. Otherwise the finished logo stands still. */
export function SplashScreen({ onAnimationDone }: { onAnimationDone?: () => void }) {
  return (
    <View aria-hidden style={[StyleSheet.absoluteFill, { backgroundColor: colors.surface.primary, overflow: 'hidden' }]}>
      <LayoutGlow />
      <AnimationPlayer source={splash} onEnd={onAnimationDone} />
    </View>
  )
}
