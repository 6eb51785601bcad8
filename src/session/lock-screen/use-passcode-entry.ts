import { useEffect, useReducer } from 'react'
import { useIsThere } from '@/ui/hooks'
import { dynamicClient } from '@/wallet'
import { useAppLockStore } from '../app-lock-store'
import { persistVerifiedPasscode } from '../device-passcode'
import { clearFailedPasscodeAttempts, registerFailedPasscodeAttempt } from '../passcode-attempts'
import { verifyPasscodeForUnlock } from '../passcode-check'
import { getPasscodeAttemptBackoffMs } from '../passcode-policy'
import { migrateWalletPasswordInBackground, openWalletBehind } from '../wallet-password'
import { nextEntry, NOTHING_TYPED, PASSCODE_LENGTH } from './passcode-entry'

/** Checks the passcode as soon as its last digit is there. */
export function usePasscodeEntry() {
  const [{ digits, problem }, send] = useReducer(nextEntry, NOTHING_TYPED)
  // After a sign-out nothing late may open the app for the next person.
  const isShown = useIsThere()

  useEffect(() => {
    if (digits.length < PASSCODE_LENGTH) return
    // A digit taken back meanwhile ends neither the check nor the wait that may follow.
    const refuse = (waitMs: number) => isShown.current && send({ does: 'refuse', waitMs, at: Date.now() })
    check(digits, isShown).then(
      (waitMs) => waitMs !== null && refuse(waitMs),
      () => refuse(0),
    )
  }, [digits, isShown])

  return {
    digits,
    problem,
    type: (digit: number) => send({ does: 'type', digit, at: Date.now() }),
    erase: () => send({ does: 'erase' }),
  }
}

/** null: the passcode was right. Otherwise how long the keypad has to rest now. */
async function check(passcode: string, isShown: { current: boolean }): Promise<number | null> {
  const user = dynamicClient.auth.authenticatedUser
  if (!user || !(await verifyPasscodeForUnlock(passcode, user))) return getPasscodeAttemptBackoffMs(await registerFailedPasscodeAttempt())
  await persistVerifiedPasscode(passcode, user)
  if (!isShown.current) return null
  void openWalletBehind(passcode, user.userId)
  void clearFailedPasscodeAttempts()
  migrateWalletPasswordInBackground(passcode, user)
  useAppLockStore.getState().unlock()
  return null
}
