import { useEffect, useReducer } from 'react'
import { noteUncovered } from '@/ui'
import { useIsThere } from '@/ui/hooks'
import { dynamicClient } from '@/wallet'
import { useAppLockStore } from '../app-lock-store'
import { persistVerifiedPasscode } from '../device-passcode'
import { clearFailedPasscodeAttempts } from '../passcode-attempts'
import { verifyPasscodeForUnlock } from '../passcode-check'
import { migrateWalletPasswordInBackground, openWalletBehind } from '../wallet-password'
import { nextEntry, NOTHING_TYPED, PASSCODE_LENGTH, type PasscodeProblem } from './passcode-entry'
import { usePasscodeRest, type PasscodeRest } from './passcode-rest'

/** Checks the passcode as soon as its last digit is there. */
export function usePasscodeEntry() {
  const [{ digits, problem }, send] = useReducer(nextEntry, NOTHING_TYPED)
  const rest = usePasscodeRest()
  // After a sign-out nothing late may open the app for the next person.
  const isShown = useIsThere()

  useEffect(() => {
    if (digits.length < PASSCODE_LENGTH) return
    // A digit taken back meanwhile ends neither the check nor the wait that may follow.
    const refuse = (problem: PasscodeProblem) => isShown.current && send({ does: 'refuse', problem })
    rest
      .inTurn(() => check(digits, rest, isShown))
      .then(
        (refusal) => refusal && refuse(refusal),
        () => refuse('wrongPasscode'),
      )
  }, [digits, rest, isShown])

  return {
    digits,
    problem,
    type: (digit: number) => send(rest.isResting() ? { does: 'refuse', problem: 'tooManyAttempts' } : { does: 'type', digit }),
    erase: () => send({ does: 'erase' }),
  }
}

/** null: the passcode was right. */
async function check(passcode: string, rest: PasscodeRest, isShown: { current: boolean }): Promise<PasscodeProblem | null> {
  if (rest.isResting()) return 'tooManyAttempts'
  const user = dynamicClient.auth.authenticatedUser
  if (!user || !(await verifyPasscodeForUnlock(passcode, user))) {
    await rest.countWrong()
    return 'wrongPasscode'
  }
  await persistVerifiedPasscode(passcode, user)
  if (!isShown.current) return null
  void openWalletBehind(passcode, user.userId)
  void clearFailedPasscodeAttempts()
  migrateWalletPasswordInBackground(passcode, user)
  // The last digit may be tapped twice.
  noteUncovered()
  useAppLockStore.getState().unlock()
  return null
}
