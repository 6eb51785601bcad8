/*
 * Turns a press, a drag or typed text into the events that native code would send to the app.
 * Presses that meet a gesture go out through `emit`, other touches and text through `sendTo`, and
 * drags through `tellAnimated`. Presses and drags finish in a `later` callback, so these functions
 * return while the finger is still down. Whoever depends on the outcome has to wait for it.
 */
import { gestureOn } from './gestures'
import { host } from './host'
import { focus } from './keyboard'
import { emit } from './shell'
import { later } from './timers'
import { sendTo } from './view-events'
import { withAllAbove, type ViewNode } from './view-tree'
import { tellAnimated } from './worklets/animations'

/** States of a gesture, as its library counts them. */
const [UNDETERMINED, BEGAN, ACTIVE, ENDED] = [0, 2, 4, 5]
const [FINGER_DOWN, FINGER_UP] = [1, 3]
const TOUCH_MS = 60

const AT = { x: 5, y: 5, absoluteX: 20, absoluteY: 20 }

/** A finger on a view and off again. It belongs to the first gesture above it, or else to the app's own responders. */
export function press(node: ViewNode): void {
  // The first view with a fitting gesture takes the press, and no plain touch events are sent
  // then. On one and the same view, a manual gesture comes before a tap.
  for (const above of withAllAbove(node)) {
    const touches = gestureOn(above, 'ManualGestureHandler')
    if (touches) return touch(touches.handlerTag)
    const tap = gestureOn(above, 'TapGestureHandler')
    if (tap) return tapWith(tap.handlerTag, above)
  }
  const finger = (timestamp: number) => ({ identifier: 0, target: node.tag, pageX: 20, pageY: 20, locationX: 5, locationY: 5, timestamp, force: 1 })
  const tell = (type: string, isDown: boolean) => {
    const changed = finger(host.now())
    // When the finger lifts, it is no longer among the touches but is still the one that changed,
    // so only `changedTouches` names it.
    const touches = isDown ? [changed] : []
    sendTo(node, type, { ...changed, touches, targetTouches: touches, changedTouches: [changed] })
  }
  tell('topTouchStart', true)
  later(TOUCH_MS, () => tell('topTouchEnd', false))
}

function touch(handlerTag: number): void {
  const finger = { id: 0, ...AT }
  // The state stays `BEGAN` in both events; what differs is the event type and the number of
  // fingers, first one and then none.
  const tell = (eventType: number, allTouches: object[]) =>
    emit('onGestureHandlerEvent', { handlerTag, state: BEGAN, eventType, changedTouches: [finger], allTouches, numberOfTouches: allTouches.length, pointerType: 0 })
  tell(FINGER_DOWN, [finger])
  later(TOUCH_MS, () => tell(FINGER_UP, []))
}

function tapWith(handlerTag: number, { tag: target }: ViewNode): void {
  // A tap passes through its states in order, 0 to 2 at once and then 2 to 4 and 4 to 5 after the
  // touch time. Each event's old state is the new state of the one before.
  const become = (oldState: number, state: number) =>
    emit('onGestureHandlerStateChange', { handlerTag, target, numberOfPointers: 1, pointerType: 0, ...AT, oldState, state })
  become(UNDETERMINED, BEGAN)
  later(TOUCH_MS, () => {
    become(BEGAN, ACTIVE)
    become(ACTIVE, ENDED)
  })
}

const STEPS = 10

/** A finger that takes a view along, up or down. Its gesture runs where the animations do. */
export function drag(node: ViewNode, way: number): void {
  // Unlike a press, this looks at the view itself only, so the caller has to pass the very view
  // that carries the gesture.
  const pan = gestureOn(node, 'PanGestureHandler')
  if (!pan) throw new Error('No finger can take this view along')
  const tell = (name: string, part: number, states: object) =>
    tellAnimated(node.tag, name, {
      ...{ handlerTag: pan.handlerTag, numberOfPointers: 1, pointerType: 0, target: node.tag, velocityX: 0, velocityY: 0 },
      ...{ translationX: 0, translationY: way * part, x: 20, y: 20 + way * part, absoluteX: 195, absoluteY: 700 + way * part },
      ...states,
    })
  tell('onGestureHandlerStateChange', 0, { oldState: UNDETERMINED, state: BEGAN })
  tell('onGestureHandlerStateChange', 0, { oldState: BEGAN, state: ACTIVE })
  // With `way` at -500, each step adds -50: the first tells a `translationY` of -50 and an
  // `absoluteY` of 650, the last -500 and 200. The steps follow each other without a pause.
  for (let step = 1; step <= STEPS; step++) tell('onGestureHandlerEvent', step / STEPS, { state: ACTIVE })
  // The end repeats the full distance, as a part of 0 would tell the app that the view is back
  // where it began.
  later(200, () => tell('onGestureHandlerStateChange', 1, { oldState: ACTIVE, state: ENDED }))
}

let typed = 0

export function type(field: ViewNode, text: string): void {
  focus(field)
  // `text` is the field's whole new content, not an addition to it. The count goes up with each
  // change across all fields, so a later change carries a higher number than an earlier one.
  sendTo(field, 'topChange', { target: field.tag, eventCount: ++typed, text })
}
