import { queryClient } from '@/api/query-client'
import { logWarning } from '@/platform/log'
import { dynamicClient, resetDynamicUpdateUserChain } from '@/wallet'
import { useAppLockStore } from './app-lock-store'
import { useOnboardingStore } from './onboarding-store'
import { clearSessionSkips } from './session-skips'

const steps = new Map<string, () => void>(
  Object.entries({
    resetPasscodeSaved: () => useOnboardingStore.getState().resetPasscodeSaved(),
    clearSessionSkips,
    resetAppLock: () => useAppLockStore.setState({ isLocked: false, hasUnlockedThisLaunch: false, suppressBiometricOnce: false }),
    resetDynamicUpdateUserChain,
    'queryClient.clear': () => queryClient.clear(),
  }),
)

/** A feature cleans up after a person whose session has ended. `name` tells its failure in the log. */
export const onSessionEnd = (name: string, clean: () => void): void => void steps.set(name, clean)

let cleanUps = 0

/** Moves with each clean-up: whoever waited for one sees that it has been done. */
export const countCleanUps = (): number => cleanUps

/** The next person finds nothing of the last one. */
export function cleanUpSession(): void {
  cleanUps += 1
  for (const [name, clean] of steps) {
    try {
      clean()
    } catch (error) {
      logWarning(`[auth] sign-out cleanup failed: ${name}`, error)
    }
  }
}

let hadToken = false
let hasSignedIn = false

/** Whether somebody has signed in since the app started, in place of a session that the device had kept. */
export const hasJustSignedIn = (): boolean => hasSignedIn

/** The service may end a session by itself. While it loads anew, the token is only away for a moment. */
function followToken(): void {
  const { auth, sdk } = dynamicClient
  if (auth.token) {
    if (!hadToken && sdk.loaded) hasSignedIn = true
    hadToken = true
  } else if (hadToken && sdk.loaded) {
    hadToken = false
    hasSignedIn = false
    cleanUpSession()
  }
}

followToken()
dynamicClient.auth.on('tokenChanged', followToken)
dynamicClient.sdk.on('loadedChanged', followToken)
