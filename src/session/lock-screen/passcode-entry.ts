/**
 * Holds the state of the keypad as a pure reducer: events go in, and the typed digits with the
 * last problem come out. It never checks a passcode itself.
 */
export const PASSCODE_LENGTH = 6

export type PasscodeProblem = 'wrongPasscode' | 'tooManyAttempts'

export type PasscodeEntry = { digits: string; problem: PasscodeProblem | null }

export type PasscodeEvent = { does: 'type'; digit: number } | { does: 'erase' } | { does: 'refuse'; problem: PasscodeProblem }

export const NOTHING_TYPED: PasscodeEntry = { digits: '', problem: null }

/** A complete entry stands until it has been checked, unless the person takes a digit back. */
export function nextEntry(now: PasscodeEntry, event: PasscodeEvent): PasscodeEntry {
  switch (event.does) {
    case 'type':
      // A seventh digit gives back the same object, so no second check starts.
      return now.digits.length === PASSCODE_LENGTH ? now : { digits: now.digits + event.digit, problem: null }
    case 'erase':
      return now.digits ? { digits: now.digits.slice(0, -1), problem: null } : now
    case 'refuse':
      return { digits: '', problem: event.problem }
  }
}
