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

/** "back" passes on a Back that no listener has dealt with, "undo" takes one back until the listeners have been asked. */
type Move = { by: 'router' | 'back' | 'undo'; isGivenUp: boolean }

/** After so long without an event the router takes its own move for done. */
const ROUTER_WAITS_MS = 100

/** A move to nowhere raises no event. */
const NOTHING_COMES_MS = 1000

/** The browser's own Back is a phone's back button: it asks the same listeners before the router hears of it. */
function listenToBrowser(): void {
  const go = history.go.bind(history)
  const pushState = history.pushState.bind(history)
  const replaceState = history.replaceState.bind(history)

  let underWay: Move | null = null
  let nothingComes: ReturnType<typeof setTimeout> | undefined
  // On a slow device a move takes longer than the router waits. What it does next would hit the entry that is being left.
  const waiting: (() => void)[] = []
  const inTurn = (step: () => void) => void (underWay ? waiting.push(step) : step())
  const arrive = () => {
    clearTimeout(nothingComes)
    underWay = null
    while (!underWay && waiting.length) waiting.shift()!()
  }
  const move = (by: Move['by'], steps?: number) => {
    const next = { by, isGivenUp: false }
    if (by === 'router') setTimeout(() => (next.isGivenUp = true), ROUTER_WAITS_MS)
    inTurn(() => {
      underWay = next
      nothingComes = setTimeout(arrive, NOTHING_COMES_MS)
      go(steps)
    })
  }
  history.go = (steps) => move('router', steps)
  history.pushState = (...entry) => inTurn(() => pushState(...entry))
  history.replaceState = (...entry) => inTurn(() => replaceState(...entry))

  const onMove = (event: Event) => {
    const done = underWay
    arrive()
    // The router would take a move that it has given up for one of the person's.
    const isForRouter = done ? done.by === 'back' || (done.by === 'router' && !done.isGivenUp) : !listeners.length
    if (isForRouter) return
    event.stopImmediatePropagation()
    // A listener may open another page, which must start from the address of the one in front.
    if (!done) move('undo', 1)
    else if (done.by === 'undo' && !isDealtWith()) move('back', -1)
  }
  window.addEventListener('popstate', onMove, { capture: true })
}

if (typeof window !== 'undefined') listenToBrowser()

played('backButton', {
  press() {
    if (!isDealtWith()) history.back()
  },
})
