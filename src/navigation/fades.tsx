import { useFocusEffect } from 'expo-router'
import { useCallback, useEffect, type ReactNode } from 'react'
import type { ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { appTransitionDuration } from '@/ui/tokens/transition'

function useFadeIn(atFirst = 1) {
  const opacity = useSharedValue(atFirst)
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }))
  const fadeIn = useCallback(() => {
    opacity.value = 0
    opacity.value = withTiming(1, { duration: appTransitionDuration })
  }, [opacity])
  return { style: [{ flex: 1 }, style], fadeIn }
}

/** Fades in whatever takes the place of the former navigator. */
export function RootNavigatorFade({ transitionKey, children }: { transitionKey: string; children?: ReactNode }) {
  const { style, fadeIn } = useFadeIn()
  useEffect(fadeIn, [transitionKey, fadeIn])
  return <Animated.View style={style}>{children}</Animated.View>
}

/** Fades in each time its tab comes to the front. */
export function TabScreenFade({ children }: { children?: ReactNode }) {
  const { style, fadeIn } = useFadeIn()
  useFocusEffect(fadeIn)
  return <Animated.View style={style}>{children}</Animated.View>
}

/** The page that the bar belongs to may still be sliding in. */
export function TabBarFade({ style: place, children }: { style: ViewStyle; children?: ReactNode }) {
  const { style, fadeIn } = useFadeIn(0)
  useEffect(fadeIn, [fadeIn])
  return (
    <Animated.View pointerEvents="box-none" style={[style, place]}>
      {children}
    </Animated.View>
  )
}
