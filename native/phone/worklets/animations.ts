/*
 * Plays the native half of an animation library: a module proxy for the app and a set of functions
 * for the interface thread, most of them silent. Only events do real work here. Handlers are filed
 * under an id, and tellAnimated runs those that match a view and an event.
 */
import { unanswered } from '../faults'
import { host } from '../host'
import { SCREEN } from '../view-tree'
import { unpack } from './packed'
import { interfaceThread, onInterface } from './threads'

type Heard = { handler: unknown; eventName: string; viewTag: number }

const heard = new Map<number, Heard>()
let lastId = 0
const nextId = () => ++lastId
const nothing = () => {}

/** An event of a view, for those worklets that listen to it. */
export function tellAnimated(viewTag: number, eventName: string, event: object): void {
  // All handlers of one event share this call, so one that throws is reported as a fault and those
  // after it miss the event.
  onInterface(() => {
    for (const one of heard.values()) {
      // The registered name may carry a prefix: a handler filed under `7onScroll` hears
      // `onScroll`, and is told its own longer name.
      if (one.viewTag !== viewTag || !one.eventName.endsWith(eventName)) continue
      const handle = unpack(one.handler, interfaceThread) as (at: number, event: object) => void
      handle(host.now(), { ...event, eventName: one.eventName })
    }
  })
}

/** What animated styles and layouts look like is nobody's business here, so most of it may stay silent. */
const animations = {
  registerEventHandler(handler: unknown, eventName: string, viewTag: number) {
    heard.set(nextId(), { handler, eventName, viewTag })
    // This is the id that nextId has just given. Keyboard and sensor subscriptions draw on the
    // same counter, so no two share an id.
    return lastId
  },
  unregisterEventHandler: (id: number) => void heard.delete(id),
  getStaticFeatureFlag: () => false,
  subscribeForKeyboardEvents: nextId,
  registerSensor: nextId,
  getSettledUpdates: () => [],
  ...Object.fromEntries(
    [
      ...['setDynamicFeatureFlag', 'configureLayoutAnimationBatch', 'setShouldAnimateExitingForTag', 'unsubscribeFromKeyboardEvents', 'unregisterSensor'],
      ...['markNodeAsRemovable', 'unmarkNodeAsRemovable', 'setViewStyle', 'registerCSSKeyframes', 'unregisterCSSKeyframes', 'applyCSSAnimations'],
      ...['unregisterCSSAnimations', 'runCSSTransition', 'unregisterCSSTransition', 'registerPseudoStyles', 'unregisterPseudoStyles'],
    ].map((name) => [name, nothing]),
  ),
}

export function installAnimations(): void {
  // A missing method is reported when it is called, not when it is looked up. Symbols pass
  // through, as the language itself looks some of them up.
  const get = (target: object, name: string | symbol) =>
    name in target || typeof name === 'symbol' ? Reflect.get(target, name) : () => unanswered(`the animations' ${name}`)
  Object.assign(globalThis, { __reanimatedModuleProxy: new Proxy(animations, { get }) })
  Object.assign(interfaceThread, {
    _updateProps: nothing,
    _dispatchCommand: nothing,
    _measure: () => ({ x: 0, y: 0, ...SCREEN, pageX: 0, pageY: 0 }),
    _getAnimationTimestamp: host.now,
    _notifyAboutProgress: nothing,
    _notifyAboutEnd: nothing,
    _setGestureState: nothing,
    _obtainProp: nothing,
    _maybeFlushUIUpdatesQueue: nothing,
  })
}
