/*
 * Checks the calendar arithmetic of statement periods and of the months on offer. Periods are
 * turned into address text and back, bad text is refused, and ranges that are not whole months are
 * told apart from those that are. The last table covers the edges of the offer, such as a new card
 * or the turn of a year. The time zone is set before the imports run, so the dates in the tables
 * are local to New York.
 */
import { afterAll, expect, test, vi } from 'vitest'
import { firstDayOf, isOnOffer, monthAt, monthsOnOffer } from './months-on-offer'
import { monthPeriod, parsePeriodParams, periodCalendarMonth, toPeriodParams } from './statement-period'

// West of Greenwich, where a day that is read as one of Greenwich begins on the evening before.
vi.hoisted(() => vi.stubEnv('TZ', 'America/New_York'))
afterAll(() => void vi.unstubAllEnvs())

test.each([
  ['a long month', new Date(2025, 2, 1), '2025-03-01', '2025-03-31', { year: 2025, month: 3 }],
  ['a leap day', new Date(2024, 1, 1), '2024-02-01', '2024-02-29', { year: 2024, month: 2 }],
  ['the end of a year', new Date(2025, 11, 1), '2025-12-01', '2025-12-31', { year: 2025, month: 12 }],
])('a month stays the same through an address: %s', (_, first, from, to, month) => {
  const period = monthPeriod(first)
  expect(toPeriodParams(period)).toEqual({ from, to })
  expect(parsePeriodParams(from, to)).toEqual(period)
  expect(periodCalendarMonth(period)).toEqual(month)
})

// Each pair breaks one rule. The 30th of February rolls over to 2 March and month 13 to January
// 2026, so neither matches its text when written back. The others have single digits, a time at
// the end, an end before the start, and no end.
test.each([
  ['2025-02-30', '2025-03-31'],
  ['2025-13-01', '2025-13-31'],
  ['2025-3-1', '2025-03-31'],
  ['2025-03-01', '2025-03-31T00:00'],
  ['2025-03-02', '2025-03-01'],
  ['2025-03-01', undefined],
])('from %s to %s is no period', (from, to) => {
  expect(parsePeriodParams(from, to)).toBeUndefined()
})

// These parse, but miss a whole month: one day short in a leap year, a start on the 2nd, two
// months together, and a single day.
test.each([
  ['2024-02-01', '2024-02-28'],
  ['2025-03-02', '2025-03-31'],
  ['2025-03-01', '2025-04-30'],
  ['2025-03-05', '2025-03-05'],
])('from %s to %s is a period, but no month', (from, to) => {
  expect(periodCalendarMonth(parsePeriodParams(from, to)!)).toBeUndefined()
})

// The columns are the day of opening, the card's creation, the first and last month offered, and
// the years to browse. In the December case the card is made at 23:00 on 31 October in New York,
// already November in Greenwich, and must still count from October.
test.each([
  ['a card of this month has no statement yet', new Date(2025, 2, 20), new Date(2025, 2, 4).toISOString(), [], 2025, 2025],
  ['one of January begins with the next year', new Date(2025, 0, 20), new Date(2025, 0, 4).toISOString(), [], 2024, 2024],
  ['December is offered in January, from the card’s first month on', new Date(2025, 0, 15), new Date(2023, 9, 31, 23).toISOString(), ['2023-10', '2024-12'], 2023, 2024],
  ['without a first month all of the year is', new Date(2025, 3, 1), '', ['2025-01', '2025-03'], 2025, 2025],
])('%s', (_, now, createdAt, span, firstYear, lastYear) => {
  const offer = monthsOnOffer(now, createdAt)
  // Sixty places from January 2021 reach December 2025 and so span all the cases. Places above 11
  // run on into later years, as monthAt simply adds them.
  const offered = Array.from({ length: 60 }, (_, place) => monthAt(2021, place)).filter((month) => isOnOffer(offer, month))
  const name = (month: number) => toPeriodParams(monthPeriod(firstDayOf(month))).from.slice(0, 7)
  // With nothing on offer both ends are undefined and are dropped, which leaves the empty list of
  // the first two cases.
  expect([offered.at(0), offered.at(-1)].flatMap((month) => (month === undefined ? [] : name(month)))).toEqual(span)
  expect(offer).toMatchObject({ firstYear, lastYear })
})
