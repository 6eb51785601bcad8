/*
 * Keeps a table of the app's gesture handlers by their tag, filled through the native module that
 * the gesture library calls. `gestureOn` reads it to find an enabled handler of a given name,
 * which it can do only once that handler has been created and then attached to the view.
 */
import type { ViewNode } from './view-tree'

/** A recognizer of the gesture library, on the view that it watches. */
export type Gesture = { handlerTag: number; name: string; view?: number; config: { enabled?: boolean } }

const gestures = new Map<number, Gesture>()

export const gestureOn = (node: ViewNode, name: string) =>
  [...gestures.values()].find((one) => one.view === node.tag && one.name === name && one.config.enabled !== false)

/**
 * An update replaces the whole config, so an earlier `enabled: false` is gone unless it is given
 * again.
 */
const configure = (handlerTag: number, config: Gesture['config']) => {
  const gesture = gestures.get(handlerTag)
  if (gesture) gesture.config = config ?? {}
}

export const gestureModules = {
  RNGestureHandlerModule: {
    install: () => true,
    createGestureHandler: (name: string, handlerTag: number, config?: Gesture['config']) => void gestures.set(handlerTag, { handlerTag, name, config: config ?? {} }),
    // With an unknown tag the view goes to a throwaway object: nothing is kept and nothing throws.
    attachGestureHandler: (handlerTag: number, view: number) => void Object.assign(gestures.get(handlerTag) ?? {}, { view }),
    updateGestureHandler: configure,
    dropGestureHandler: (handlerTag: number) => void gestures.delete(handlerTag),
  },
}
