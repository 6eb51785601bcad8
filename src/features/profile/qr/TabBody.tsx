import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { outOfReach, withinReach } from '@/platform/out-of-reach'
import { useSlide } from '@/ui/hooks'

const AWAY = { left: -40, right: 40 }

/** One of two bodies in the same place. It leaves to its side, and comes from there. */
export function TabBody({ shown, side, children }: { shown: boolean; side: keyof typeof AWAY; children: ReactNode }) {
  const away = AWAY[side]
  const progress = useSlide(shown ? 1 : 0)
  const style = useAnimatedStyle(() => ({
    opacity: progress.value,
    transform: [{ translateX: (1 - progress.value) * away }],
    ...(progress.value === 0 ? outOfReach : withinReach),
  }))
  return <Animated.View style={[StyleSheet.absoluteFill, style, !shown && { pointerEvents: 'none' }]}>{children}</Animated.View>
}
