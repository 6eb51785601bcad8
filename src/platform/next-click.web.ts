import type * as phone from './next-click'

/** Clicks without a count come from keys and screen readers. */
const ignore = (event: MouseEvent) => event.detail > 0 && event.stopPropagation()
const heed = () => window.removeEventListener('click', ignore, true)

/**
 * A browser sends a click after each touch, to whatever lies there by then: a tapped button may have given way to
 * another. It sends one after a drag by mouse, too. Each of them comes before the next touch.
 */
export const ignoreNextClick: typeof phone.ignoreNextClick = () => {
  window.addEventListener('click', ignore, true)
  window.addEventListener('pointerdown', heed, { capture: true, once: true })
}
