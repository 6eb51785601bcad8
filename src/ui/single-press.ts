import { useCallback, useRef } from 'react'

const GUARD_MS = 400

/** Ignores a press that follows an accepted one too soon. Only the clock counts, not whether the first one's work still runs. */
export function useSinglePress<Args extends unknown[]>(handler?: (...args: Args) => unknown): (...args: Args) => void {
  const acceptedAt = useRef(-Infinity)
  return useCallback(
    (...args: Args) => {
      if (!handler) return
      const elapsed = Date.now() - acceptedAt.current
      // A clock that was set back must not lock the button.
      if (elapsed >= 0 && elapsed < GUARD_MS) return
      acceptedAt.current = Date.now()
      handler(...args)
    },
    [handler],
  )
}
