import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { logWarning } from '@/platform/log'
import { stopwatch } from '@/platform/steady-clock'
import { useLatch } from '@/ui/hooks'
import { reportLogout, reportSessionStuck } from '@/wallet'
import { performSignOut } from './sign-out'

const SDK_WAIT_MS = 20000
const ME_WAIT_MS = 5000
const BOOT_WAIT_MS = 60000
/** The next page takes several answers to find, and nobody whose line is only slow should read that our service is silent. */
const SILENT_AFTER_MS = 20000

/** What the start still waits for, in the order in which it usually comes. */
export type BootStall = { sdk: boolean; hydration: boolean; user: boolean; me: boolean; passcode: boolean }

type BootState = BootStall & { sdkTimedOut: boolean; onboardingHydrated: boolean; isAuthenticated: boolean }

/** Whether something has been awaited for so long. */
function useIsLate(isAwaited: boolean, ms: number): boolean {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    if (!isAwaited) return setLate(false)
    const timer = setTimeout(() => setLate(true), ms)
    return () => clearTimeout(timer)
  }, [isAwaited, ms])
  return isAwaited && isLate
}

/** Whether the service has had its time to load. */
export const useSdkWait = (loaded: boolean): boolean => useLatch(useIsLate(!loaded, SDK_WAIT_MS))

/** Whether the backend has had its time to tell of somebody whom this phone knows. */
export const useMeWait = (isLoading: boolean): boolean => useIsLate(isLoading, ME_WAIT_MS)

/** Whether people who wait for their next page should be told why. */
export const useIsServiceSilent = (isAwaited: boolean): boolean => useIsLate(isAwaited, SILENT_AFTER_MS)

const sinceStart = stopwatch()

/** Whether people who have waited since the app was opened have been told why by now. */
export const hasStartedLongAgo = (): boolean => sinceStart() >= SILENT_AFTER_MS

/** Ends a start that hangs. Only a session that cannot be restored is given up: a silent backend says nothing about it. */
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

const waitsForBackendAlone = ({ me, sdk, hydration, user, passcode }: BootStall) => me && !(sdk || hydration || user || passcode)

function giveUp(state: BootState): void {
  if (waitsForBackendAlone(state)) {
    logWarning('[session] the backend is silent; going on without it')
  } else if (state.isAuthenticated) {
    reportLogout('boot_timeout', state)
    performSignOut().catch(() => {})
  } else {
    logWarning('[session] boot did not settle in time with no session', state)
    reportSessionStuck('boot_no_session', state)
  }
}
