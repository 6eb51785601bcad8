import { useEffect } from 'react'
import { logLine } from '@/platform/log'
import { dynamicClient, type AuthenticatedUser } from '@/wallet'
import { hasLocalPasscode, reconcilePasscodeOwner } from './device-passcode'
import { useOnboardingStore } from './onboarding-store'

/** Notes whether this device holds the person's passcode. A late answer about somebody who has gone changes nothing. */
export async function lookForPasscode(userId: string): Promise<void> {
  // Unknown is not "no".
  const isPresent = await hasLocalPasscode(userId).catch(() => true)
  logLine('[session] localPasscodePresent :=', isPresent, { userId })
  const live = dynamicClient.auth.authenticatedUser?.userId ?? userId
  if (live === userId) useOnboardingStore.setState({ localPasscode: { userId, isPresent } })
}

/** Looks again after each save. The answer goes with the person. */
export function useLookForPasscode(user: AuthenticatedUser | null): void {
  const passcodeVersion = useOnboardingStore((store) => store.passcodeVersion)
  useEffect(() => {
    if (!user) return useOnboardingStore.setState({ localPasscode: null })
    let isSuperseded = false
    const look = async () => {
      await reconcilePasscodeOwner(user.userId).catch(() => {})
      if (!isSuperseded) await lookForPasscode(user.userId)
    }
    void look()
    return () => void (isSuperseded = true)
  }, [user, passcodeVersion])
}
