export const PASSCODE_LENGTH = 6

export type PasscodeEntry = {
  digits: string
  problem: 'wrongPasscode' | 'tooManyAttempts' | null
  /** Digits are refused before this time. */
  restsUntil: number
}

export type PasscodeEvent = { does: 'type'; digit: number; at: number } | { does: 'erase' } | { does: 'refuse'; waitMs: number; at: number }

export const NOTHING_TYPED: PasscodeEntry = { digits: '', problem: null, restsUntil: 0 }

/** A complete entry stands until it has been checked, unless the person takes a digit back. */
export function nextEntry(now: PasscodeEntry, event: PasscodeEvent): PasscodeEntry {
  switch (event.does) {
    case 'type':
      if (now.digits.length === PASSCODE_LENGTH) return now
      if (event.at < now.restsUntil) return { ...now, problem: 'tooManyAttempts' }
      return { ...now, digits: now.digits + event.digit, problem: null }
    case 'erase':
      return now.digits ? { ...now, digits: now.digits.slice(0, -1), problem: null } : now
    case 'refuse':
      return { digits: '', problem: 'wrongPasscode', restsUntil: event.waitMs > 0 ? event.at + event.waitMs : now.restsUntil }
  }
}
