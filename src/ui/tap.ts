import { useState } from 'react'
import { Gesture } from 'react-native-gesture-handler'

/** A finger that moves further than this, in points, presses nothing. */
export const TAP_SLOP = 12

export function useTap(press: () => void, enabled: boolean) {
  const [pressed, setPressed] = useState(false)
  const release = () => setPressed(false)
  const tap = Gesture.Tap()
    .enabled(enabled)
    .maxDistance(TAP_SLOP)
    .runOnJS(true)
    .onBegin(() => setPressed(true))
    .onStart(press)
    .onFinalize(release)
  return { tap, pressed, release }
}
