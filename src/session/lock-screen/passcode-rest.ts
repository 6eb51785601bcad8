import { useEffect, useMemo, useRef } from 'react'
import { steadyNow } from '@/platform/steady-clock'
import { getFailedPasscodeAttempts, registerFailedPasscodeAttempt } from '../passcode-attempts'
import { getPasscodeAttemptBackoffMs } from '../passcode-policy'

/** Wrong passcodes make every keypad rest, by one count. A keypad that opens anew rests once more, so a restart spares nobody the wait. */
export function usePasscodeRest() {
  const restsUntil = useRef(0)
  const opening = useRef<Promise<void>>(undefined)

  const rest = useMemo(() => {
    const restAfter = (failures: number) => void (restsUntil.current = steadyNow() + getPasscodeAttemptBackoffMs(failures))
    const isResting = () => steadyNow() < restsUntil.current
    return {
      isResting,
      open: () => void (opening.current = getFailedPasscodeAttempts().then(restAfter)),
      /** Fingers may be quicker than the kept count. */
      async mayCheck(): Promise<boolean> {
        await opening.current
        return !isResting()
      },
      countWrong: async () => restAfter(await registerFailedPasscodeAttempt()),
    }
  }, [])

  useEffect(() => rest.open(), [rest])
  return rest
}

export type PasscodeRest = ReturnType<typeof usePasscodeRest>
