import { queryClient } from '@/api/query-client'
import { useMainCurrencyStore } from '@/money/main-currency'
import { logWarning } from '@/platform/log'
import { dynamicClient, resetDynamicUpdateUserChain } from '@/wallet'
import { NEVER_UNLOCKED, useAppLockStore } from './app-lock-store'
import { useOnboardingStore } from './onboarding-store'
import { clearSessionSkips } from './session-skips'

const steps = new Map<string, () => void>(
  Object.entries({
    resetPasscodeSaved: () => useOnboardingStore.getState().resetPasscodeSaved(),
    clearSessionSkips,
    resetAppLock: () => useAppLockStore.setState(NEVER_UNLOCKED),
    resetDynamicUpdateUserChain,
    forgetMainCurrency: () => useMainCurrencyStore.setState({ fromRecord: null }),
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
let userId: string | undefined

/** The service may end a session by itself, or pass it on to somebody else. While it loads anew, the token is only away for a moment. */
function followSession(): void {
  const { auth, sdk } = dynamicClient
  if (auth.token) {
    const now = auth.authenticatedUser?.userId ?? userId
    const isOther = userId !== undefined && now !== userId
    hadToken = true
    userId = now
    if (isOther) cleanUpSession()
  } else if (hadToken && sdk.loaded) {
    hadToken = false
    userId = undefined
    cleanUpSession()
  }
}

followSession()
dynamicClient.auth.on('tokenChanged', followSession)
dynamicClient.auth.on('authenticatedUserChanged', followSession)
dynamicClient.sdk.on('loadedChanged', followSession)
