import type * as phone from './back-request'
import { played } from './device.web'

const listeners: (() => boolean)[] = []

const isDealtWith = () => [...listeners].reverse().some((listener) => listener())

export const onBackRequest: typeof phone.onBackRequest = (listener) => {
  listeners.push(listener)
  return () => {
    const at = listeners.indexOf(listener)
    if (at >= 0) listeners.splice(at, 1)
  }
}

/** Whose the next move through the browser's history is. "undo" takes back a Back until the listeners have been asked. */
let mover: 'person' | 'app' | 'undo' = 'person'

/** A move to nowhere raises no event. */
const NOTHING_COMES_MS = 100

/** The browser's own Back is a phone's back button: it asks the same listeners before the router hears of it. */
function listenToBrowser(): void {
  const go = history.go.bind(history)
  const move = (by: typeof mover, steps?: number) => {
    mover = by
    setTimeout(() => void (mover = 'person'), NOTHING_COMES_MS)
    go(steps)
  }
  history.go = (steps) => move('app', steps)

  const onMove = (event: Event) => {
    const by = mover
    mover = 'person'
    if (by === 'app' || (by === 'person' && !listeners.length)) return
    event.stopImmediatePropagation()
    // A listener may open another page, which must start from the address of the one in front.
    if (by === 'person') move('undo', 1)
    else if (!isDealtWith()) move('app', -1)
  }
  window.addEventListener('popstate', onMove, { capture: true })
}

if (typeof window !== 'undefined') listenToBrowser()

played('backButton', {
  press() {
    if (!isDealtWith()) history.back()
  },
})
