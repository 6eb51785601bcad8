import { useState } from 'react'

/** True from the first render in which `sets` was, until one in which `clears` is. */
export function useLatch(sets: boolean, clears = false): boolean {
  const [latched, setLatched] = useState(false)
  const now = !clears && (latched || sets)
  if (now !== latched) setLatched(now)
  return now
}
