/*
 * Looks up whether the device holds a passcode for the given person, and looks again when the user
 * or passcodeVersion changes. Ownership is reconciled before each lookup, and the answer is kept
 * together with its user id.
 */
import { useEffect, useState } from 'react'
import { logLine } from '@/platform/log'
import type { AuthenticatedUser } from '@/wallet'
import { hasLocalPasscode, reconcilePasscodeOwner } from './device-passcode'
import { useOnboardingStore } from './onboarding-store'

/** Whether this device holds the person's passcode; null until the first answer about them. */
export function useLocalPasscode(user: AuthenticatedUser | null): boolean | null {
  const passcodeVersion = useOnboardingStore((store) => store.passcodeVersion)
  const [answer, setAnswer] = useState<{ userId: string; isPresent: boolean } | null>(null)

  useEffect(() => {
    if (!user) return setAnswer(null)
    const { userId } = user
    let isSuperseded = false
    const look = async () => {
      // A failed reconciliation does not stop the lookup.
      await reconcilePasscodeOwner(userId).catch(() => {})
      if (isSuperseded) return
      // Unknown is not "no".
      const isPresent = await hasLocalPasscode(userId).catch(() => true)
      logLine('[session] localPasscodePresent :=', isPresent, { userId })
      if (!isSuperseded) setAnswer({ userId, isPresent })
    }
    void look()
    return () => void (isSuperseded = true)
  }, [user, passcodeVersion])

  // In the render that brings another user, the state still holds the former answer: 'a' !== 'b'
  // gives null instead of somebody else's result.
  return answer && answer.userId === user?.userId ? answer.isPresent : null
}
