/** A month as the number of those before it since the year 0: December and January are neighbours. */
export type MonthCount = number

export const monthAt = (year: number, place: number): MonthCount => year * 12 + place

const yearOf = (month: MonthCount): number => Math.floor(month / 12)

export const firstDayOf = (month: MonthCount): Date => new Date(yearOf(month), month % 12, 1)

const monthOf = (day: Date): MonthCount => monthAt(day.getFullYear(), day.getMonth())

/** The months that have a statement, if any, and the years to look for them in. */
export type MonthsOnOffer = { first: MonthCount; last: MonthCount; firstYear: number; lastYear: number }

/** From the card's first month to the last one that is over. */
export function monthsOnOffer(now: Date, createdAt: string): MonthsOnOffer {
  const last = monthOf(now) - 1
  const lastYear = yearOf(last)
  const created = monthOf(new Date(createdAt))
  const first = Number.isNaN(created) ? monthAt(lastYear, 0) : created
  return { first, last, firstYear: Math.min(yearOf(first), lastYear), lastYear }
}

export const isOnOffer = ({ first, last }: MonthsOnOffer, month: MonthCount): boolean => month >= first && month <= last
