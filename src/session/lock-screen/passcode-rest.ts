import { useState } from 'react'
import { steadyNow } from '@/platform/steady-clock'
import { getFailedPasscodeAttempts, registerFailedPasscodeAttempt } from '../passcode-attempts'
import { getPasscodeAttemptBackoffMs } from '../passcode-policy'

export type PasscodeRest = ReturnType<typeof beginRest>

function beginRest() {
  let restsUntil = 0
  const restAfter = (failures: number) => void (restsUntil = steadyNow() + getPasscodeAttemptBackoffMs(failures))
  const isResting = () => steadyNow() < restsUntil
  const begun = getFailedPasscodeAttempts().then(restAfter)
  return {
    isResting,
    /** Fingers may be quicker than the kept count. */
    async mayCheck(): Promise<boolean> {
      await begun
      return !isResting()
    },
    countWrong: async () => restAfter(await registerFailedPasscodeAttempt()),
  }
}

/** Wrong passcodes make every keypad rest, by one count. A keypad that opens anew rests once more, so a restart spares nobody the wait. */
export const usePasscodeRest = (): PasscodeRest => useState(beginRest)[0]
