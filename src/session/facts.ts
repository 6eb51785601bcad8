import { USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { queryClient } from '@/api/query-client'
import { dynamicClient, type AuthenticatedUser } from '@/wallet'
import { useAppLockStore } from './app-lock-store'
import { useOnboardingStore, type OnboardingState } from './onboarding-store'
import { mayChoosePasscode, useMayChoosePasscode } from './passcode-right'
import type { Facts } from './places'
import { useSessionSkipStore } from './session-skips'

const passcodeFacts = (userId: string, { localPasscode, passcodeSavedThisSession, walletPasswordFacts }: OnboardingState, isUnlocked: boolean) => ({
  localPasscodePresent: localPasscode?.userId === userId ? localPasscode.isPresent : null,
  passcodeSaved: passcodeSavedThisSession,
  wallet: walletPasswordFacts,
  isUnlocked,
})

/** What is known at this moment of somebody who is signed in; null if nobody is. */
export function factsNow(user: AuthenticatedUser | null = dynamicClient.auth.token ? dynamicClient.auth.authenticatedUser : null): Facts | null {
  return (
    user && {
      user,
      me: queryClient.getQueryData<UserMe>(USER_ME_QUERY_KEY),
      skips: useSessionSkipStore.getState(),
      passcode: passcodeFacts(user.userId, useOnboardingStore.getState(), useAppLockStore.getState().hasUnlockedThisLaunch),
      mayChoosePasscode: mayChoosePasscode(),
    }
  )
}

/** The same for a component, which is drawn again with each change. */
export function useFacts(user: AuthenticatedUser | null, me: UserMe | undefined): Facts | null {
  const skips = useSessionSkipStore()
  const onboarding = useOnboardingStore()
  const isUnlocked = useAppLockStore((lock) => lock.hasUnlockedThisLaunch)
  const mayChoosePasscode = useMayChoosePasscode()
  return user && { user, me, skips, passcode: passcodeFacts(user.userId, onboarding, isUnlocked), mayChoosePasscode }
}
