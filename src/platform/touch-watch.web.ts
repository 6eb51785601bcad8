/*
 * Gives a view's pointer events to the touch callbacks, with page coordinates and the event's
 * target.
 */
import type { PointerEvent } from 'react-native'
import type * as phone from './touch-watch'

const seen = ({ target, nativeEvent: { pageX, pageY } }: PointerEvent): phone.Touch => ({ x: pageX, y: pageY, target })

/** A mouse touches while a button is down. */
export const watchTouches: typeof phone.watchTouches = ({ onStart, onMove, onEnd, onTaken }) => ({
  onPointerDown: (event) => onStart?.(seen(event)),
  // `buttons` is 0 while a mouse merely hovers, so only a move with something pressed is told.
  onPointerMove: ({ nativeEvent }) => nativeEvent.buttons > 0 && onMove?.(),
  onPointerUp: (event) => onEnd?.(seen(event)),
  onPointerCancel: (event) => onTaken?.(seen(event)),
})
