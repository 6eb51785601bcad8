import { useIsFocused } from 'expo-router'
import { useEffect, useLayoutEffect, useRef } from 'react'

/** Acts as soon as it is due and the page is in front. From beneath another page, a step back would close that one. */
export function useOnceInFront(isDue: boolean, act: () => void): void {
  const isInFront = useIsFocused()
  const latest = useRef(act)
  useLayoutEffect(() => {
    latest.current = act
  })
  useEffect(() => {
    if (isDue && isInFront) latest.current()
  }, [isDue, isInFront])
}
