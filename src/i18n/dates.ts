const digits = (value: number, count = 2) => String(value).padStart(count, '0')

/** As in "1990-03-05", by the device's calendar. */
export const toIsoDate = (date: Date): string => `${digits(date.getFullYear(), 4)}-${digits(date.getMonth() + 1)}-${digits(date.getDate())}`

/** As in "05.03.1990", in every language. */
export const formatDottedDate = (date: Date): string => `${digits(date.getDate())}.${digits(date.getMonth() + 1)}.${date.getFullYear()}`

/** As in "5 Mar 1990", in the words and the order of a language. */
export const formatDate = (date: Date, language: string): string => date.toLocaleDateString(language, { day: 'numeric', month: 'short', year: 'numeric' })

// The zone is the device's at the moment of asking, so only the calendar is left to the formatter.
const dayFormat = new Intl.DateTimeFormat('en-GB', { day: 'numeric', month: 'short', timeZone: 'UTC' })

/** Without the year there are few of them, and formatting is slow on phones. */
const dayTexts = new Map<number, string>()

/** As in "5 Jul", in every language. */
export function formatDay(date: Date): string {
  const day = Date.UTC(2024, date.getMonth(), date.getDate())
  const text = dayTexts.get(day) ?? dayFormat.format(day)
  dayTexts.set(day, text)
  return text
}

export function readTime(iso: string): Date | null {
  const time = Date.parse(iso)
  return Number.isNaN(time) ? null : new Date(time)
}

/** As in "5 Jul, 14:05", in every language. Empty for what is no time. */
export function formatTransactionWhen(iso: string): string {
  const date = readTime(iso)
  return date ? `${formatDay(date)}, ${digits(date.getHours())}:${digits(date.getMinutes())}` : ''
}
