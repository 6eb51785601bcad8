/*
 * Defines a typed card and the rules for when it may go on. One table of checks, IS_VALID, serves
 * both the yes-or-no answer and the resolver that names the wrong fields, so a rule changed there
 * changes for both. The checks take text with its spaces and slash still in it.
 */
import { cardNumberDigitsOnly, isValidCardNumberLuhn } from '@/money'

/** A payment card as typed. */
export type CardEntryDraft = {
  /** "4242 4242 4242 4242" */
  cardNumber: string
  /** "12/25" */
  expiryDate: string
  cvv: string
}

export const createEmptyCardEntryDraft = (): CardEntryDraft => ({ cardNumber: '', expiryDate: '', cvv: '' })

const firstDigits = (text: string, count: number) => text.replace(/[^0-9]/g, '').slice(0, count)

export function formatCardExpiryInput(text: string): string {
  const digits = firstDigits(text, 4)
  return digits.length > 2 ? `${digits.slice(0, 2)}/${digits.slice(2)}` : digits
}

export const cvvDigitsOnly = (text: string): string => firstDigits(text, 4)

/** A card is good until its month ends where the person is. */
function isGoodStill(expiryDate: string): boolean {
  const digits = firstDigits(expiryDate, 4)
  const month = Number(digits.slice(0, 2))
  // Date counts months from 0, so the typed month points at the one after it: "12/25" gives new
  // Date(2025, 12), which is local midnight on 1 January 2026.
  const nextMonth = new Date(2000 + Number(digits.slice(2)), month)
  // The range check is needed because Date rolls over: "13/29" would become 1 February 2030 and
  // pass as a date to come. At the very midnight when the next month starts, the card is already
  // over.
  return digits.length === 4 && month >= 1 && month <= 12 && nextMonth.getTime() > Date.now()
}

const IS_VALID: Record<keyof CardEntryDraft, (text: string) => boolean> = {
  cardNumber: (text) => cardNumberDigitsOnly(text).length === 16 && isValidCardNumberLuhn(text),
  expiryDate: isGoodStill,
  cvv: (text) => cvvDigitsOnly(text).length >= 3,
}

const FIELDS = ['cardNumber', 'expiryDate', 'cvv'] as const

export const canContinueCardEntry = (draft: CardEntryDraft): boolean => FIELDS.every((field) => IS_VALID[field](draft[field]))

export function cardEntryResolver(draft: CardEntryDraft) {
  if (canContinueCardEntry(draft)) return { values: draft, errors: {} }
  const wrong = FIELDS.filter((field) => !IS_VALID[field](draft[field]))
  // Text without a single digit counts as missing, so "" gives "required" while "12/2" gives
  // "validate".
  return { values: {}, errors: Object.fromEntries(wrong.map((field) => [field, { type: /[0-9]/.test(draft[field]) ? 'validate' : 'required' }])) }
}
