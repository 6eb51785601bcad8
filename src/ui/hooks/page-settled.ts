import { use, useEffect, useLayoutEffect, useRef } from 'react'
import { NavigationContext } from 'expo-router/react-navigation'

/** By then a transition has begun, or none will: in a sheet, on a tab, in a browser. */
const BEGINS_WITHIN_MS = 100

type TransitionEvents = { addListener: (type: string, listener: (event: { data?: { closing?: boolean } }) => void) => () => void }

/** Calls once, when the page has moved in. `isInFront` is false on a page that another one covers. */
export function usePageSettled(onSettled: (isInFront: boolean) => void, enabled = true): void {
  const page = use(NavigationContext)
  const latest = useRef(onSettled)
  useLayoutEffect(() => {
    latest.current = onSettled
  })

  useEffect(() => {
    if (!enabled) return
    const stop = () => {
      clearTimeout(timer)
      stopListening.forEach((release) => release())
    }
    const settle = () => {
      stop()
      latest.current(page?.isFocused() ?? true)
    }
    const timer = setTimeout(settle, BEGINS_WITHIN_MS)
    const events = page as TransitionEvents | undefined
    const stopListening = events
      ? [
          events.addListener('transitionStart', () => clearTimeout(timer)),
          events.addListener('transitionEnd', ({ data }) => {
            if (!data?.closing) settle()
          }),
        ]
      : []
    return stop
  }, [page, enabled])
}
