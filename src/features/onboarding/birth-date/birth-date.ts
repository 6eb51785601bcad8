export const MIN_AGE_YEARS = 18
const MAX_AGE_YEARS = 120

const isWhole = (text: string) => text.replace(/\D/g, '').length === 8

/** "05.03.1990" as a day of this device's calendar; null for a day that does not exist. */
export function parseBirthDate(text: string): Date | null {
  if (!isWhole(text)) return null
  const [day = 0, month = 0, year = 0] = text.split('.').map(Number)
  if (!day || !month || !year) return null
  const date = new Date(year, month - 1, day)
  const isSame = date.getFullYear() === year && date.getMonth() === month - 1 && date.getDate() === day
  return isSame ? date : null
}

/** Says nothing about the least age. */
export function validateBirthDate(text: string): 'incomplete' | 'invalid' | 'valid' {
  if (!isWhole(text)) return 'incomplete'
  const date = parseBirthDate(text)
  const now = new Date()
  const isPossible = date !== null && date <= now && date.getFullYear() >= now.getFullYear() - MAX_AGE_YEARS
  return isPossible ? 'valid' : 'invalid'
}

/** In whole years, today. */
export function getAge(date: Date, now = new Date()): number {
  const isBirthdayToCome = now.getMonth() - date.getMonth() || now.getDate() - date.getDate()
  return now.getFullYear() - date.getFullYear() - (isBirthdayToCome < 0 ? 1 : 0)
}
