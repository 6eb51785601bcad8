/** A wheel has no release: after this silence its turn is over. */
const WHEEL_REST_MS = 200

type Pulls = {
  /** How far beyond the top it has gone. */
  onPull: (distance: number) => void
  onRelease: (distance: number) => void
}

/** Tells of fingers and wheels that go on beyond the top of what scrolls. */
export function listenForPulls(scroller: Element, { onPull, onRelease }: Pulls): () => void {
  const isAtTop = () => scroller.scrollTop <= 0
  let distance = 0
  const pull = (to: number) => {
    if (to === distance) return
    distance = to
    onPull(to)
  }
  const release = () => {
    if (distance === 0) return
    onRelease(distance)
    distance = 0
  }

  let fingerFrom: number | null = null
  const onTouchStart = ({ touches }: TouchEvent) => {
    fingerFrom = isAtTop() && touches.length === 1 ? touches[0]!.clientY : null
  }
  const onTouchMove = (event: TouchEvent) => {
    if (fingerFrom === null) return
    const down = event.touches[0]!.clientY - fingerFrom
    // A finger that first went up scrolls, and goes on scrolling when it turns.
    if (down < 0 && distance === 0) fingerFrom = null
    else {
      if (event.cancelable) event.preventDefault()
      pull(Math.max(0, down))
    }
  }

  let wheelTurn: { rest: ReturnType<typeof setTimeout>; beganAtTop: boolean } | null = null
  const endTurn = () => {
    wheelTurn = null
    release()
  }
  const onWheel = ({ deltaY }: WheelEvent) => {
    // What is left of a long way up asks for nothing.
    const beganAtTop = wheelTurn ? wheelTurn.beganAtTop : isAtTop()
    clearTimeout(wheelTurn?.rest)
    wheelTurn = { beganAtTop, rest: setTimeout(endTurn, WHEEL_REST_MS) }
    if (beganAtTop && isAtTop()) pull(Math.max(0, distance - deltaY))
  }

  const listeners = new AbortController()
  const { signal } = listeners
  const on = (name: string, listener: (event: never) => void, passive = true) => scroller.addEventListener(name, listener as (event: Event) => void, { passive, signal })
  on('touchstart', onTouchStart)
  on('touchmove', onTouchMove, false)
  on('touchend', release)
  on('touchcancel', release)
  on('wheel', onWheel)
  return () => {
    clearTimeout(wheelTurn?.rest)
    listeners.abort()
  }
}
