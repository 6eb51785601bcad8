import { createContext, use, useEffect, useRef } from 'react'

/** Scrolls to the first result. Given to what stands above results by whoever scrolls them. */
export const ToFirstResult = createContext<() => void>(() => {})

/** Of a field or of tabs that decide what is listed beneath them: another list begins at its top. */
export function useFirstResultFor(choice: string): void {
  const toFirstResult = use(ToFirstResult)
  const last = useRef(choice)
  useEffect(() => {
    if (last.current === choice) return
    last.current = choice
    toFirstResult()
  }, [choice, toFirstResult])
}
