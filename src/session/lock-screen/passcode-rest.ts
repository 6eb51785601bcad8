import { useState } from 'react'
import { endsWithin } from '@/platform/ends-within'
import { steadyNow } from '@/platform/steady-clock'
import { getFailedPasscodeAttempts, registerFailedPasscodeAttempt } from '../passcode-attempts'
import { getPasscodeAttemptBackoffMs } from '../passcode-policy'

const CHECK_TAKES_MS = 10_000

export type PasscodeRest = ReturnType<typeof beginRest>

function beginRest() {
  let restsUntil = 0
  const restAfter = (failures: number) => void (restsUntil = steadyNow() + getPasscodeAttemptBackoffMs(failures))
  let before: Promise<unknown> = getFailedPasscodeAttempts().then(restAfter)
  return {
    isResting: () => steadyNow() < restsUntil,
    /**
     * One check after the other, the first once the kept count is known: fingers may be quicker than the storage. One that
     * never ends does not shut out whoever types once more.
     */
    inTurn<T>(check: () => Promise<T>): Promise<T> {
      const mine = before.then(check)
      before = before.then(() => endsWithin(CHECK_TAKES_MS, mine)).catch(() => {})
      return mine
    },
    countWrong: async () => restAfter(await registerFailedPasscodeAttempt()),
  }
}

/** Wrong passcodes make every keypad rest, by one count. A keypad that opens anew rests once more, so a restart spares nobody the wait. */
export const usePasscodeRest = (): PasscodeRest => useState(beginRest)[0]
