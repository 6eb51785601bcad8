export const CARD_PIN_LENGTH = 4

export type PinEntry = {
  /** Typed once; `digits` then confirm it. */
  first?: string
  digits: string
  /** It was confirmed wrongly before. The next time the slip may be in the first entry. */
  hasMismatched: boolean
  /** The last confirmation was another PIN. */
  isMismatch: boolean
}

export const NO_PIN: PinEntry = { digits: '', hasMismatched: false, isMismatch: false }

export const isConfirmed = ({ first, digits }: PinEntry): boolean => digits.length === CARD_PIN_LENGTH && digits === first

export const withDigit = (digits: string, digit: number): string => (digits + digit).slice(0, CARD_PIN_LENGTH)

/** A PIN that is complete and confirmed takes no further digit. */
export function nextPinEntry(entry: PinEntry, digit: number): PinEntry {
  const digits = withDigit(entry.digits, digit)
  if (digits.length < CARD_PIN_LENGTH) return { ...entry, digits, isMismatch: false }
  if (entry.first === undefined) return { ...NO_PIN, first: digits }
  if (digits === entry.first) return { ...entry, digits, isMismatch: false }
  return { ...(entry.hasMismatched ? NO_PIN : { ...entry, digits: '', hasMismatched: true }), isMismatch: true }
}
