import { getMe, USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { lateWrite, queryClient } from '@/api/query-client'
import { getNextOnboardingRoute, getSessionSkips, hasLocalPasscode, useOnboardingStore, type OnboardingRoute } from '@/session'
import type { AuthenticatedUser } from '@/wallet'

const TRIES = 5
const RETRY_AFTER_MS = 200

/** The backend's record as it is now; null if the backend does not answer. Never fails. */
export async function fetchOnboardingMe(): Promise<UserMe | null> {
  const write = lateWrite()
  for (let attempt = 0; attempt < TRIES; attempt += 1) {
    try {
      const me = await getMe()
      write(USER_ME_QUERY_KEY, me)
      return me
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_AFTER_MS))
    }
  }
  return null
}

/** From everything as it is at this moment: a save may have changed any of it. */
export async function findNextStep(user: AuthenticatedUser): Promise<OnboardingRoute> {
  const localPasscodePresent = await hasLocalPasscode(user.userId)
  // Without an answer the last record counts, as it does for the session: both have to come to the same step.
  const me = (await fetchOnboardingMe()) ?? queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY) ?? null
  const { passcodeSavedThisSession: passcodeSaved, walletPasswordFacts: wallet } = useOnboardingStore.getState()
  return getNextOnboardingRoute(user, me, getSessionSkips(), { localPasscodePresent, passcodeSaved, wallet })
}
