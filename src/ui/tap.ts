import { useState } from 'react'
import { Gesture, PointerType } from 'react-native-gesture-handler'
import { ignoreNextClick } from '@/platform/next-click'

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
    .onStart(({ pointerType }) => {
      // A browser turns the key into a click, which comes by itself.
      if (pointerType === PointerType.KEY) return
      ignoreNextClick()
      press()
    })
    .onFinalize(release)
  return { tap, pressed, release }
}
