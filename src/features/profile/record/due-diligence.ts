/**
 * Counts the days left of a 30-day term, begun days as whole ones.
 */
const DAY_MS = 86_400_000
const DAYS_TO_ANSWER = 30

export function dueDiligenceDaysLeft(createdAt: string, now: number): number {
  // An unreadable date makes this NaN, which `|| 0` turns into no days left.
  const days = Math.ceil((Date.parse(createdAt) - now) / DAY_MS + DAYS_TO_ANSWER)
  return Math.max(0, Math.min(DAYS_TO_ANSWER, days || 0))
}
