import { useRef } from 'react'
import { Gesture, type PanGesture } from 'react-native-gesture-handler'
import { ignoreNextClick } from '@/platform/next-click'

/** How far a finger travels sideways to turn a page. */
const TRAVEL = 50

/** To wrap around pages that lie side by side: 1 leads to the next, -1 to the one before. Vertical movements are left to what scrolls. */
export function useSidewaysSwipe(enabled: boolean, onSwipe: (step: 1 | -1) => void): PanGesture {
  const touchedAt = useRef(0)
  return Gesture.Pan()
    .enabled(enabled)
    .activeOffsetX([-20, 20])
    .failOffsetY([-24, 24])
    .runOnJS(true)
    .onBegin(({ absoluteX }) => void (touchedAt.current = absoluteX))
    .onStart(ignoreNextClick)
    .onEnd(({ absoluteX }, finished) => {
      // The gesture itself counts only from where it was recognised.
      const travel = absoluteX - touchedAt.current
      if (finished && Math.abs(travel) >= TRAVEL) onSwipe(travel < 0 ? 1 : -1)
    })
}
