import type { GestureResponderEvent, ViewProps } from 'react-native'

/** `target` is what the finger is on. */
export type Touch = { x: number; y: number; target: unknown }

export type TouchWatch = {
  onStart?: (touch: Touch) => void
  onMove?: () => void
  onEnd?: (touch: Touch) => void
  /** A gesture has taken the touch over: a press when the finger leaves, a scroll on its way. */
  onTaken?: (touch: Touch) => void
}

const seen = ({ target, nativeEvent: { pageX, pageY } }: GestureResponderEvent): Touch => ({ x: pageX, y: pageY, target })

/** Properties by which a view sees each touch inside it first, and takes none. */
export const watchTouches = ({ onStart, onMove, onEnd, onTaken }: TouchWatch): ViewProps => {
  const listeners = {
    onTouchStartCapture: (event: GestureResponderEvent) => onStart?.(seen(event)),
    onTouchMoveCapture: () => onMove?.(),
    onTouchEndCapture: (event: GestureResponderEvent) => onEnd?.(seen(event)),
    onTouchCancelCapture: (event: GestureResponderEvent) => onTaken?.(seen(event)),
  }
  return listeners
}
