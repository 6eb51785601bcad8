import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { logWarning } from '@/platform/log'
import { reportLogout, reportSessionStuck } from '@/wallet'
import { performSignOut } from './sign-out'

const SDK_WAIT_MS = 20000
const BOOT_WAIT_MS = 60000

/** What the start still waits for, in the order in which it usually comes. */
export type BootStall = { sdk: boolean; hydration: boolean; user: boolean; me: boolean; passcode: boolean }

type BootState = BootStall & { sdkTimedOut: boolean; onboardingHydrated: boolean; isAuthenticated: boolean }

/** Whether the service has had its time to load. */
export function useSdkWait(loaded: boolean): boolean {
  const [isOver, setOver] = useState(false)
  useEffect(() => {
    if (loaded) return
    const timer = setTimeout(() => setOver(true), SDK_WAIT_MS)
    return () => clearTimeout(timer)
  }, [loaded])
  return isOver
}

/** Ends a start that hangs. Whoever it hangs on with a token has to sign in again. */
export function useBootWatchdog(settled: boolean, state: BootState): boolean {
  const [hasFired, setFired] = useState(false)
  const last = useRef(state)
  useLayoutEffect(() => {
    last.current = state
  })
  useEffect(() => {
    if (settled) return
    const timer = setTimeout(() => {
      setFired(true)
      giveUp(last.current)
    }, BOOT_WAIT_MS)
    return () => clearTimeout(timer)
  }, [settled])
  return hasFired
}

function giveUp(state: BootState): void {
  if (state.isAuthenticated) {
    reportLogout('boot_timeout', state)
    performSignOut().catch(() => {})
  } else {
    logWarning('[session] boot did not settle in time with no session', state)
    reportSessionStuck('boot_no_session', state)
  }
}
