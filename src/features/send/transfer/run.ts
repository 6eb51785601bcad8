import { currentSession } from '@/api/session-counter'
import { onSessionEnd } from '@/session'

/** What a run is about: two runs with the same name would pay the same recipient in the same token. */
type Purpose = string

const latest = new Map<Purpose, Run>()

onSessionEnd('transfer runs', () => latest.clear())

/** One run of a task. It belongs to whoever began it, and may wake up long after they have gone. */
export type Run = {
  startedAt: number
  /** Every step begins here: after a sign-out it would go out with the next person's token, and their wallet would sign. */
  step: <T>(begin: () => T) => T
  /** Must stand right before a submit: whoever began anew meanwhile pays there, and not here as well. */
  mayPay: () => void
}

export function beginRun(purpose: Purpose): Run {
  const session = currentSession()
  const check = () => {
    if (session !== currentSession()) throw new Error('transfer_session_ended')
  }
  const run: Run = {
    startedAt: Date.now(),
    step: (begin) => {
      check()
      return begin()
    },
    mayPay: () => {
      check()
      if (latest.get(purpose) !== run) throw new Error('transfer_begun_anew')
    },
  }
  latest.set(purpose, run)
  return run
}
