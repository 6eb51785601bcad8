/*
 * Prepares the engine by running the installers, then offers one global object, `playedPhone`, for
 * use from outside. Through it the app is started, its views are found and touched, and what it
 * has stored is read out.
 */
import { showFrame } from './camera'
import { secure } from './expo/abilities'
import { files } from './expo/files'
import { fault } from './faults'
import { drag, press, type } from './fingers'
import { gestureOn } from './gestures'
import type { Kept } from './host'
import { isField } from './keyboard'
import { installNativeModules } from './react-native'
import { installRenderer } from './renderer'
import { installScheduler } from './scheduler'
import { installShell, startApp } from './shell'
import { installTimers } from './timers'
import { findView, roomBelow, textsOnScreen } from './view-tree'
import { endPageIn } from './web-pages'
import { interfaceThread } from './worklets/threads'

/** All that React Native, Expo and the libraries put into the engine before the app's first line. */
installShell()
installTimers()
installScheduler()
installRenderer()
installNativeModules()

/** For whoever uses the phone. */
const phone = {
  startApp,
  fault,
  findView,
  textsOnScreen,
  isField,
  roomBelow,
  // Asks about this very view: a pan gesture on a parent does not count, nor does one that is
  // disabled.
  canBeDragged: (node: Parameters<typeof press>[0]) => !!gestureOn(node, 'PanGestureHandler'),
  press,
  type,
  drag,
  showFrame,
  endPageIn,
  interfaceThread,
  // Spread into lists of pairs, the form in which `host.ts` parses them again from `host.kept`.
  keptAsJson: () => JSON.stringify({ secure: [...secure], files: [...files] } satisfies Kept),
}
export type Phone = typeof phone

Object.assign(globalThis, { playedPhone: phone })
