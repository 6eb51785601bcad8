/** "202507" as "July 2025", in the device's language; null for anything else. */
export function payoutPeriod(period: string | undefined): string | null {
  const [, year, month] = /^(\d{4})(\d{2})$/.exec(period ?? '') ?? []
  if (!year) return null
  // West of Greenwich the first of a month still is the month before.
  return new Date(Date.UTC(Number(year), Number(month) - 1)).toLocaleDateString(undefined, { month: 'long', year: 'numeric', timeZone: 'UTC' })
}
