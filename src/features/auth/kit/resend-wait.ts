import { useCallback, useEffect, useState } from 'react'

const WAIT_S = 59

/** How many seconds until another code may be asked for. Time in the background counts, too. */
export function useResendWait() {
  const [{ until, now }, setClock] = useState(startClock)
  const seconds = Math.max(0, Math.round((until - now) / 1000))
  const isRunning = seconds > 0

  useEffect(() => {
    if (!isRunning) return
    const timer = setInterval(() => setClock(({ until }) => ({ until, now: Date.now() })), 1000)
    return () => clearInterval(timer)
  }, [isRunning, until])

  return { seconds, restart: useCallback(() => setClock(startClock), []) }
}

function startClock() {
  const now = Date.now()
  return { until: now + WAIT_S * 1000, now }
}
