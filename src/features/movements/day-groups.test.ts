/*
 * Checks how movements are grouped by day and how those groups become list items. Covered are the
 * order of days and of movements within them, ties, missing and impossible times, and keys that
 * stay unique when ids and day labels repeat.
 */
import { expect, test, vi } from 'vitest'
import { groupTransactionsByDay, type DatedTransaction } from './day-groups'
import { transactionListItems } from './list-items'
import type { TransactionRowModel } from './row-model'

/**
 * Grouping reads nothing of the movement but its id, for the log, so the rest is left out.
 */
const entry = (at: string, id = at): DatedTransaction => ({ at, transaction: { id } as TransactionRowModel })
/**
 * Takes local time, with months counted from zero: 6 is July.
 */
const at = (...time: [number, number, number, number]) => new Date(...time).toISOString()

const shown = (entries: DatedTransaction[]) => groupTransactionsByDay(entries).map(({ dateLabel, transactions }) => [dateLabel, ...transactions.map(({ id }) => id)])

test('days come newest first, and so do the movements of a day', () => {
  const entries = [entry(at(2025, 6, 5, 9), 'morning'), entry(at(2025, 6, 4, 10), 'before'), entry(at(2025, 6, 5, 18), 'evening')]
  expect(shown(entries)).toEqual([
    ['5 Jul', 'evening', 'morning'],
    ['4 Jul', 'before'],
  ])
  // The sort must work on a copy; the caller's list keeps its order.
  expect(entries.map(({ transaction }) => transaction.id)).toEqual(['morning', 'before', 'evening'])
})

test('at one time, the order stays as it was', () => {
  const time = at(2025, 6, 5, 9)
  expect(shown([entry(time, 'wallet'), entry(time, 'card')])).toEqual([['5 Jul', 'wallet', 'card']])
})

test('a movement without a time comes last, and one with an impossible time is left out, with a word in the log', () => {
  const log = vi.spyOn(console, 'debug').mockImplementation(() => {})
  // An empty time sorts below any other text, hence its place at the end, under a dash. The
  // impossible one sorts first but is skipped before it can open a group.
  expect(shown([entry('', 'none'), entry('2025-13-45', 'impossible'), entry(at(2025, 6, 5, 9), 'good')])).toEqual([
    ['5 Jul', 'good'],
    ['—', 'none'],
  ])
  expect(log.mock.calls.map(([line]) => line)).toEqual([expect.stringContaining('[activity] skipping impossible: no usable date ("2025-13-45")')])
})

test('ids and days may repeat, keys may not', () => {
  const row = { id: 'twin' } as TransactionRowModel
  const items = transactionListItems([
    { dateLabel: '5 Jul', transactions: [row, row] },
    { dateLabel: '4 Jul', transactions: [row] },
    { dateLabel: '5 Jul', transactions: [row] },
  ])
  // Three day headings and four rows make seven items, each with a key of its own.
  expect(new Set(items.map(({ key }) => key)).size).toBe(7)
  expect(items.map((item) => (item.is === 'day' ? item.dateLabel : [item.isFirst, item.isLast]))).toEqual([
    '5 Jul',
    [true, false],
    [false, true],
    '4 Jul',
    [true, true],
    '5 Jul',
    [true, true],
  ])
})
