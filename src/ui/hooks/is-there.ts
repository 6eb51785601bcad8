import { useEffect, useRef, type RefObject } from 'react'

/** For what ends late: nobody hears of it once the component has left. */
export function useIsThere(): RefObject<boolean> {
  const isThere = useRef(false)
  useEffect(() => {
    isThere.current = true
    return () => void (isThere.current = false)
  }, [])
  return isThere
}
