import { PASSCODE_LENGTH } from '@/session/lock-screen/passcode-entry'

/** "restore": this person has a passcode, which this device does not know yet. */
export type PasscodeScreenMode = 'create' | 'restore'

export type PasscodeEntry = {
  step: 'create' | 'confirm' | 'restore'
  /** What the confirmation has to repeat. */
  first: string
  digits: string
  /** It was confirmed wrongly before. The next time the slip may be in the first entry. */
  hasMismatched: boolean
  /** Why the last entry was emptied. */
  problem: 'mismatch' | 'restoreMismatch' | 'tooManyAttempts' | 'notChecked' | 'notSaved' | null
}

export type PasscodeEvent = { does: 'type'; digit: number } | { does: 'erase' } | { does: 'refuse'; problem: PasscodeEntry['problem'] } | { does: 'restart' }

const isComplete = ({ digits }: PasscodeEntry) => digits.length === PASSCODE_LENGTH

export const nothingTyped = (mode: PasscodeScreenMode): PasscodeEntry => ({ step: mode, first: '', digits: '', hasMismatched: false, problem: null })

/** An entry that stays complete has been accepted, or is being checked. Only `refuse` and `restart` empty it. */
export function nextEntry(now: PasscodeEntry, event: PasscodeEvent): PasscodeEntry {
  switch (event.does) {
    case 'type': {
      if (isComplete(now)) return now
      const entry: PasscodeEntry = { ...now, digits: now.digits + event.digit, problem: null }
      if (!isComplete(entry) || entry.step === 'restore') return entry
      if (entry.step === 'create') return { ...entry, step: 'confirm', first: entry.digits, digits: '' }
      if (entry.digits === entry.first) return entry
      return { ...(entry.hasMismatched ? nothingTyped('create') : { ...entry, digits: '', hasMismatched: true }), problem: 'mismatch' }
    }
    case 'erase':
      return isComplete(now) || !now.digits ? now : { ...now, digits: now.digits.slice(0, -1), problem: null }
    case 'refuse':
      return { ...now, digits: '', problem: event.problem }
    case 'restart':
      return nothingTyped(now.step === 'restore' ? 'restore' : 'create')
  }
}

/** Longer than that, a save that hangs keeps nobody on the page. */
const SAVE_HOLDS_MS = 60000

/** What a wish to go back means. "undo": back to the first of the two entries. */
export function backAnswer(entry: PasscodeEntry, savingForMs: number | null): 'refuse' | 'undo' | 'leave' {
  if (savingForMs !== null) return savingForMs < SAVE_HOLDS_MS ? 'refuse' : 'leave'
  return entry.step === 'confirm' && !isComplete(entry) ? 'undo' : 'leave'
}
