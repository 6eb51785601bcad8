/*
 * Checks the arithmetic and the merging rules behind the card's money on plain values, without
 * hooks, a cache or a backend. The tables feed balances, transactions and top-ups straight into
 * the functions and compare what comes out. Paging is driven by a fake page reader that also
 * records the cursors it was given, so both the rows and the number of requests are pinned down.
 * Time is passed in for top-ups, while the paging tests date their rows relative to the real
 * clock.
 */
import { describe, expect, test } from 'vitest'
import { applyPendingTopUps, cardMoneyUsd, livePendingTopUps, spendingPowerUsd } from './card-balance'
import { CARD_SPEND_WINDOW_MS, mergeCardRepayments, readWindow, type CardTransaction } from './card-transactions'
import { collateralBlockedBy } from './cards'

const at = (time: string) => `2025-07-05T${time}:00.000Z`
const row = (id: string, type: CardTransaction['type'], status: CardTransaction['status'], amount?: number, time?: string): CardTransaction => {
  return { id, type, status, amount, occurredAt: time && at(time) }
}

// A debt of 500 cents is shown as -5 dollars but adds 0, so it does not reduce the person's other
// money. An unknown balance gives 0 for both.
test.each([
  [1250, '12.5', '12.5'],
  [-500, '-5', '0'],
  [undefined, '0', '0'],
])('%s cents of spending power are %s dollars, and add %s to the person’s money', (spendingPower, dollars, added) => {
  const balance = spendingPower === undefined ? undefined : { spendingPower, creditLimit: 0 }
  expect([spendingPowerUsd(balance), cardMoneyUsd(balance)]).toEqual([dollars, added])
})

describe('a repayment', () => {
  const older = row('older', 'spend', 'pending', 1000, '10:00')
  const newer = row('newer', 'spend', 'pending', 1000, '10:05')

  // The last column maps the ids that remain to their status, so a repayment missing there has
  // been taken out of the list. The first one is negative: amounts are matched without their sign.
  test.each<[string, CardTransaction[], Record<string, string>]>([
    [
      'settles the oldest spend of its amount and is not shown',
      [row('p', 'payment', 'completed', -1000, '10:10'), newer, older],
      { newer: 'pending', older: 'completed' },
    ],
    [
      'settles one spend each',
      [row('p2', 'payment', 'pending', 1000, '10:20'), row('p', 'payment', 'completed', 1000, '10:10'), newer, older],
      { newer: 'completed', older: 'completed' },
    ],
    ['settles no later spend', [newer, older, row('p', 'payment', 'completed', 1000, '09:00')], { newer: 'pending', older: 'pending' }],
    ['settles no spend of another amount', [row('p', 'payment', 'completed', 999, '10:10'), older], { older: 'pending' }],
    ['without a time settles what fits', [row('p', 'payment', 'completed', 1000), older], { older: 'completed' }],
    ['that was declined stays in the list', [row('p', 'payment', 'declined', 1000, '10:10'), older], { p: 'declined', older: 'pending' }],
  ])('%s', (_, transactions, left) => {
    expect(Object.fromEntries(mergeCardRepayments(transactions).map(({ id, status }) => [id, status]))).toEqual(left)
  })
})

describe('one card’s transactions', () => {
  const DAY = 86_400_000
  const page = (first: number, count: number, daysAgo = 1): CardTransaction[] =>
    Array.from({ length: count }, (_, n) => ({ ...row(`t${first + n}`, 'spend', 'completed', 1), postedAt: new Date(Date.now() - daysAgo * DAY).toISOString() }))

  // The count is followed by the cursors asked for, one per request. In the first case 100 and 7
  // rows make 107, and the short page ends the reading, so the third page is not requested.
  test.each<[string, CardTransaction[][], number, (string | undefined)[]]>([
    ['end at a page that is not full', [page(0, 100), page(100, 7), page(107, 100)], 107, [undefined, 't99']],
    ['end 30 days back, with the whole page', [page(0, 100), page(100, 100, 31), page(200, 100)], 200, [undefined, 't99']],
    ['end when a page repeats what is known', [page(0, 100), page(0, 100), page(200, 100)], 100, [undefined, 't99']],
    ['end after 1000', Array.from({ length: 12 }, (_, n) => page(n * 100, 100)), 1000, [undefined, ...Array.from({ length: 9 }, (_, n) => `t${n * 100 + 99}`)]],
    ['may be none', [[]], 0, [undefined]],
  ])('%s', async (_, pages, count, cursors) => {
    const asked: (string | undefined)[] = []
    // `push` returns the new length, so the first call gets index 0, and the cursor is recorded in
    // the same step.
    const read = await readWindow(async (_limit, cursor) => pages[asked.push(cursor) - 1]!)
    expect([read.length, asked]).toEqual([count, cursors])
  })

  test('go on past a time that nobody knows', async () => {
    const untimed = page(0, 100).map(({ postedAt: _, ...transaction }) => transaction)
    // An unreadable time parses to NaN, which is not below the window's start, so the first page
    // does not stop the loop. The second adds its one row: 101.
    const pages = [untimed, page(100, 1, CARD_SPEND_WINDOW_MS / DAY + 1)]
    expect(await readWindow(async () => pages.shift()!)).toHaveLength(101)
  })
})

describe('a top-up of 25 dollars', () => {
  const topUp = { amountCents: 2500, creditLimitBefore: 12_000, spendingPowerBefore: 10_000, expiresAt: 1000 }

  // After the purchase 9000 is below 10000 + 2500 and the limit has not risen, so 2500 is still
  // added: 11500. A rise of one cent, to 12001, already counts it. At 1000 the top-up has expired,
  // at 999 not yet.
  test.each([
    ['is missing in the old balance', 10_000, 12_000, 999, 12_500],
    ['is still missing after a purchase', 9000, 12_000, 999, 11_500],
    ['is counted once the credit limit rises', 11_000, 12_001, 999, 11_000],
    ['is counted once the spending power has it', 12_500, 12_000, 999, 12_500],
    ['is given up after its time', 10_000, 12_000, 1000, 10_000],
  ])('%s', (_, spendingPower, creditLimit, now, shown) => {
    const balance = { spendingPower, creditLimit }
    expect(applyPendingTopUps(balance, livePendingTopUps([topUp], balance, now))).toEqual({ creditLimit, spendingPower: shown })
  })
})

// A deposit address wins over whatever the application's status says: null means that nothing
// holds the money up.
test.each([
  [{ depositAddress: 'K', applicationStatus: 'needsVerification' }, null],
  [{ applicationStatus: 'manualReview' }, 'contract'],
  [{}, 'contract'],
  [{ applicationStatus: 'needsVerification' }, 'application'],
])('money for the card with %j is held up by: %s', (collateral, reason) => {
  expect(collateralBlockedBy({ ...collateral, tokens: [] })).toBe(reason)
})
