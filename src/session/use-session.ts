import { useEffect } from 'react'
import { useMe } from '@/api'
import { keepMainCurrencyOf } from '@/money/main-currency'
import { useLatch } from '@/ui/hooks'
import { useDynamic } from '@/wallet'
import { performCloseAccount } from './close-account'
import { useFacts } from './facts'
import { useLookForPasscode } from './local-passcode'
import { useOnboardingStore } from './onboarding-store'
import { placeFor } from './places'
import { useSessionUpkeep } from './session-upkeep'
import { performSignOut } from './sign-out'
import { useBootWatchdog, useMeWait, useSdkWait, type BootStall } from './start-clocks'
import { useRevertedReport } from './use-reverted-report'

export type SessionState = {
  /** The token of somebody who is through with all steps. */
  session: string | null
  isAuthenticated: boolean
  onboardingComplete: boolean
  signOut: () => Promise<void>
  closeAccount: () => Promise<void>
  /** The start has not settled. Never comes back. */
  isLoading: boolean
  bootStall: BootStall
}

/**
 * Who holds the phone, and whether they are through. Each component that asks has clocks of its own, so that one that
 * mounts later waits anew; the service, the stores and the cache behind them are shared.
 */
export function useSession(): SessionState {
  const { auth, sdk } = useDynamic()
  const token = auth.token || null
  const user = auth.authenticatedUser
  const isAuthenticated = token !== null

  const me = useMe(isAuthenticated)
  useEffect(() => {
    if (me.data) keepMainCurrencyOf(me.data)
  }, [me.data])
  const person = isAuthenticated ? user : null
  useLookForPasscode(person)
  const facts = useFacts(person, me.data)
  const hasHydrated = useOnboardingStore((store) => store._hasHydrated)
  const sdkTimedOut = useSdkWait(sdk.loaded)
  const { localPasscodePresent = null, passcodeSaved } = facts?.passcode ?? {}

  // From the query itself: in the render that brings the token it is loading already.
  const isMeLoading = isAuthenticated && me.isPending && me.fetchStatus !== 'idle'
  const isMeLate = useMeWait(isMeLoading)
  // Whoever had a passcode here before is through with the steps that the record may ask for. Others could slip past them.
  const isMeAwaited = isMeLoading && !(isMeLate && localPasscodePresent && !passcodeSaved)

  const needsPasscodeCheck = person !== null && localPasscodePresent === null

  const bootStall = {
    sdk: !sdk.loaded && !sdkTimedOut,
    hydration: !hasHydrated,
    user: isAuthenticated && user === null,
    me: isMeAwaited,
    passcode: needsPasscodeCheck,
  }
  const settled = useLatch(!Object.values(bootStall).includes(true))
  const gaveUp = useBootWatchdog(settled, { ...bootStall, sdkTimedOut, onboardingHydrated: hasHydrated, isAuthenticated })

  // A backend that stays silent is like one that refuses: whoever has a passcode here gets in.
  const meChecked = useLatch(isAuthenticated && (!isMeAwaited || gaveUp), !isAuthenticated)
  const needsMeCheck = isAuthenticated && !meChecked && !me.data
  const onboardingComplete = !needsPasscodeCheck && !needsMeCheck && placeFor(facts) === 'home'

  useRevertedReport(onboardingComplete, isAuthenticated, { needsPasscodeCheck, needsMeCheck, meChecked })
  useSessionUpkeep()

  return {
    session: onboardingComplete ? token : null,
    isAuthenticated,
    onboardingComplete,
    signOut: performSignOut,
    closeAccount: performCloseAccount,
    isLoading: !settled && !gaveUp,
    bootStall,
  }
}
