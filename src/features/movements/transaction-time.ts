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

const twoDigits = (value: number) => String(value).padStart(2, '0')

/** As in "5 Jul, 14:05", in every language. Empty for what is no time. */
export function formatTransactionWhen(iso: string): string {
  const date = readTime(iso)
  return date ? `${formatDay(date)}, ${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}` : ''
}
