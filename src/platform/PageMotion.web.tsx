import { useLayoutEffect, useRef } from 'react'
import { View } from 'react-native'
import type * as phone from './PageMotion'

const TIMING = { duration: 350, easing: 'cubic-bezier(0.2, 0.8, 0.2, 1)' }
const RIGHT = 'translateX(100%)'
const LEFT = 'translateX(-30%)'

/**
 * The browser's router only puts one page in the place of another. So the page that arrives slides in, and the one that
 * it takes the place of stays in sight meanwhile: behind both there is nothing that should flash up.
 */
export const PageMotion: typeof phone.PageMotion = ({ arrival: { count, comes }, children }) => {
  const ref = useRef<View>(null)
  useLayoutEffect(() => {
    const page = ref.current as unknown as HTMLElement | null
    return () => keepClosed(page)
  }, [])
  useLayoutEffect(() => {
    const page = ref.current as unknown as HTMLElement | null
    if (!page || !comes || matchMedia('(prefers-reduced-motion: reduce)').matches) return
    const away = comes === 'in' ? LEFT : RIGHT
    const closedPage = showClosed(page, comes)
    const leaving = closedPage ?? (comes === 'in' ? coveredBy(page) : undefined)
    const arrives = page.animate([{ transform: comes === 'in' ? RIGHT : LEFT }, { transform: 'none' }], TIMING)
    // A covered page is still there, only hidden.
    const leaves = leaving?.animate(
      [
        { transform: 'none', display: 'flex' },
        { transform: away, display: 'flex' },
      ],
      TIMING,
    )
    arrives.onfinish = () => closedPage?.remove()
    return () => {
      arrives.cancel()
      leaves?.cancel()
      closedPage?.remove()
    }
  }, [count, comes])
  return (
    <View ref={ref} style={{ flex: 1 }}>
      {children}
    </View>
  )
}

type Closed = { page: HTMLElement; scrolled: [Element, number, number][] }

/** Of several that close at once, the one that was in front. */
let closed: Closed | undefined

function keepClosed(page: HTMLElement | null): void {
  if (!page) return
  // Out of the document, lists forget how far they were.
  const scrolled = Array.from(page.querySelectorAll('*')).filter((one) => one.scrollTop || one.scrollLeft)
  const kept: Closed = { page, scrolled: scrolled.map((one) => [one, one.scrollTop, one.scrollLeft]) }
  closed = kept
  setTimeout(() => {
    if (closed === kept) closed = undefined
  }, TIMING.duration)
}

/** Puts what was closed just now over the page that comes back, or below the one that replaces it. */
function showClosed(page: HTMLElement, comes: 'in' | 'back'): HTMLElement | undefined {
  if (!closed) return undefined
  const { page: old, scrolled } = closed
  closed = undefined
  // Outside pages would load again.
  old.querySelectorAll('iframe').forEach((frame) => frame.remove())
  old.ariaHidden = 'true'
  old.inert = true
  Object.assign(old.style, { position: 'absolute', inset: 0, zIndex: comes === 'in' ? -1 : 1 })
  page.before(old)
  for (const [one, scrollTop, scrollLeft] of scrolled) Object.assign(one, { scrollTop, scrollLeft })
  return old
}

/** The page below this one, which the router has hidden. A header may stand between them. */
function coveredBy(page: HTMLElement): Element | undefined {
  for (let screen: Element | null = page; screen; screen = screen.parentElement) {
    const before = screen.previousElementSibling
    if (before && getComputedStyle(before).display === 'none') return before
  }
  return undefined
}
