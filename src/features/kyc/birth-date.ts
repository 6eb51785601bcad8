/*
 * Judges a typed birth date for the identity check and converts dates between the typed form and
 * the backend's.
 */
import { getAge, MIN_AGE_YEARS, parseBirthDate } from '@/features/onboarding/birth-date'
import { formatIsoDateDisplay } from '@/features/profile/record'
import { toIsoDate } from '@/i18n/dates'

export { parseBirthDate }

export const KYC_MIN_AGE_YEARS = MIN_AGE_YEARS
const MAX_AGE_YEARS = 100

export type KycBirthDateVerdict = 'incomplete' | 'invalid' | 'too-young' | 'valid'

/** Of a date as it is typed, "05.03.1990". */
export function validateKycBirthDate(text: string, today = new Date()): KycBirthDateVerdict {
  // Only digits count: "1.1.199" has five and is incomplete, while "01/01/1990" has eight and is
  // left to the parser to refuse.
  if (text.replace(/\D/g, '').length !== 8) return 'incomplete'
  const date = parseBirthDate(text)
  // Exactly 100 years still pass, 101 don't. A date in the future must go here, or it would count
  // as too young.
  if (!date || date > today || getAge(date, today) > MAX_AGE_YEARS) return 'invalid'
  return getAge(date, today) < KYC_MIN_AGE_YEARS ? 'too-young' : 'valid'
}

/** "05.03.1990" is "1990-03-05". */
export function toIsoBirthDate(text: string): string | null {
  const date = parseBirthDate(text)
  return date && toIsoDate(date)
}

/** "1990-03-05T00:00:00Z" is "05.03.1990"; what is no date is empty. */
export const fromIsoBirthDate = (text: string | null | undefined): string => formatIsoDateDisplay(text ?? '') ?? ''
