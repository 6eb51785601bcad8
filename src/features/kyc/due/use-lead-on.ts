import { useRef } from 'react'
import { useOnceInFront } from '@/navigation/use-once-in-front'

/** Leads on as soon as it is due and the page is in front. Whoever comes back to the page is led elsewhere. */
export function useLeadOn(isDue: boolean, onForward: () => void, onReturn: () => void): void {
  const hasLed = useRef(false)
  useOnceInFront(isDue, () => {
    if (hasLed.current) return onReturn()
    hasLed.current = true
    onForward()
  })
}
