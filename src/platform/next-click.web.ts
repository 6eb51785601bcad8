import type * as phone from './next-click'

const EVENTS = ['mousedown', 'click'] as const

const ignore = (event: MouseEvent) => {
  // Without a count it comes from keys or a screen reader.
  if (event.detail === 0) return
  event.stopPropagation()
  // The focus stays where it is, and with it the keyboard.
  event.preventDefault()
}
const heed = () => EVENTS.forEach((name) => window.removeEventListener(name, ignore, true))

/**
 * After each touch a browser clicks with a mouse that is not there on whatever lies there by then: a tapped button may
 * have given way to another. It sends a click after a drag by mouse, too. All of that comes before the next touch.
 */
export const ignoreNextClick: typeof phone.ignoreNextClick = () => {
  EVENTS.forEach((name) => window.addEventListener(name, ignore, true))
  window.addEventListener('pointerdown', heed, { capture: true, once: true })
}
