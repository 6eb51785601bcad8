import { isAndroid } from './host'
import { emit } from './shell'
import { later } from './timers'
import { sendTo } from './view-events'
import { SCREEN, type Family, type ViewNode } from './view-tree'

const HEIGHT = 336
const MOTION_MS = 250

let focused: ViewNode | undefined
let isUp = false

export const isField = ({ viewName }: ViewNode) => /TextInput/.test(viewName)
export const hasFocus = (family: Family) => focused?.family === family

/** An iPhone tells before the motion as well. */
function move(way: 'Show' | 'Hide'): void {
  const height = way === 'Show' ? HEIGHT : 0
  const frame = { screenX: 0, screenY: SCREEN.height - height, width: SCREEN.width, height }
  const event = { duration: MOTION_MS, easing: 'keyboard', endCoordinates: frame, startCoordinates: frame, isEventFromThisApp: true }
  if (!isAndroid) for (const name of [`keyboardWill${way}`, 'keyboardWillChangeFrame']) emit(name, event)
  later(MOTION_MS, () => {
    // Another field may have taken the focus meanwhile, or lost it.
    if (isUp === (way === 'Show') || !!focused !== (way === 'Show')) return
    isUp = !isUp
    emit(`keyboardDid${way}`, event)
  })
}

/** A field that takes the focus brings the keyboard up, and the last one that loses it lets it go. */
export function focus(field: ViewNode): void {
  if (hasFocus(field.family)) return
  const former = focused
  focused = field
  if (former) sendTo(former, 'topBlur', { target: former.tag })
  sendTo(field, 'topFocus', { target: field.tag })
  if (!former) move('Show')
}

export function blur(field: ViewNode): void {
  if (!hasFocus(field.family)) return
  focused = undefined
  sendTo(field, 'topBlur', { target: field.tag })
  move('Hide')
}
