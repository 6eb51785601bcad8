import { toIsoDate } from '@/i18n/dates'

/** Two days as the device's calendar has them, each at midnight. */
export type StatementPeriod = { from: Date; to: Date }

export type CalendarMonth = {
  year: number
  /** January is 1. */
  month: number
}

export const monthPeriod = (first: Date): StatementPeriod => ({ from: first, to: new Date(first.getFullYear(), first.getMonth() + 1, 0) })

export const calendarMonthOf = (day: Date): CalendarMonth => ({ year: day.getFullYear(), month: day.getMonth() + 1 })

/** None unless the period is one whole month. */
export function periodCalendarMonth({ from, to }: StatementPeriod): CalendarMonth | undefined {
  const isWhole = from.getDate() === 1 && to.getTime() === monthPeriod(from).to.getTime()
  return isWhole ? calendarMonthOf(from) : undefined
}

/** The platform's own parser takes such a day for one in Greenwich, which begins on the evening before in America. */
function parseIsoDay(text: string | undefined): Date | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)$/.exec(text ?? '') ?? []
  const date = new Date(Number(year), Number(month) - 1, Number(day))
  // A day that no calendar has, such as the 30th of February, has become another one.
  return toIsoDate(date) === text ? date : undefined
}

export const toPeriodParams = ({ from, to }: StatementPeriod) => ({ from: toIsoDate(from), to: toIsoDate(to) })

export function parsePeriodParams(from: string | undefined, to: string | undefined): StatementPeriod | undefined {
  const [first, last] = [parseIsoDay(from), parseIsoDay(to)]
  return first && last && first <= last ? { from: first, to: last } : undefined
}
