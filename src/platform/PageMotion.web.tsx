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
    const motions = [page.animate([{ transform: comes === 'in' ? RIGHT : LEFT }, { transform: 'none' }], TIMING)]
    const leaves = [{ transform: 'none' }, { transform: comes === 'in' ? LEFT : RIGHT }]
    const old = showClosed(page, comes)
    if (old) motions.push(old.animate(leaves, TIMING))
    // A covered page is still there, only hidden.
    else if (comes === 'in') motions.push(...coveredBy(page).map((covered) => covered.animate(leaves.map((step) => ({ ...step, display: 'flex' })), TIMING)))
    const end = () => old?.remove()
    motions[0]!.onfinish = end
    return () => {
      motions.forEach((motion) => motion.cancel())
      end()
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

/** The router's page below this one in the same stack, which it hides from everybody. A header may stand between the two. */
function coveredBy(page: HTMLElement): Element[] {
  let screen: Element | null = page
  while (screen && screen.previousElementSibling?.ariaHidden !== 'true') screen = screen.parentElement
  return screen?.previousElementSibling ? [screen.previousElementSibling] : []
}
