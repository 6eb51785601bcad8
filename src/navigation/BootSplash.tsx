/*
 * Covers the app while it starts, then fades out and removes itself. The fade begins once
 * `visible` turns false, and its end sets the state that stops the drawing.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { TopLayer } from '@/platform/TopLayer'
import { useIsServiceSilent, type BootStall } from '@/session'
import { useLatch } from '@/ui/hooks'
import { appTransitionDuration } from '@/ui/tokens/transition'
import { WaitingLogo } from './WaitingLogo'

type Props = { visible: boolean; stall: BootStall; onAnimationDone: () => void }

/** Lies over everything, takes every touch, and never comes back. */
export function BootSplash({ visible, stall, onAnimationDone }: Props) {
  const [isGone, setGone] = useState(false)
  const opacity = useSharedValue(1)
  // Once the silence has been told, the latch holds it through the fade, even if the service
  // answers.
  const isSilent = useIsServiceSilent(stall.me)
  // Its words fade with it.
  const tells = useLatch(isSilent, visible && !isSilent)
  const style = useAnimatedStyle(() => ({ opacity: opacity.value }))

  useEffect(() => {
    if (visible) return
    // The callback runs on the UI thread, so React state has to be set by way of `scheduleOnRN`.
    // An interrupted fade reports false and leaves the splash mounted.
    opacity.value = withTiming(0, { duration: appTransitionDuration }, (isOver) => {
      if (isOver) scheduleOnRN(setGone, true)
    })
  }, [visible, opacity])

  if (isGone) return null
  return (
    <TopLayer layer="splash">
      <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, style]}>
        <WaitingLogo stall={stall} isSilent={tells} onAnimationDone={onAnimationDone} />
      </Animated.View>
    </TopLayer>
  )
}
