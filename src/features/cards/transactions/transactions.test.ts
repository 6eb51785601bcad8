// @vitest-environment jsdom
import { beforeAll, expect, test, vi } from 'vitest'
import type { CardTransaction } from '@/api'
import { i18n, translate as t } from '@/i18n'
import { cardTransactionCategory } from './spending-category'
import { cardTransactionEntries } from './transaction-entries'
import { cardTransactionToRow } from './transaction-row'

// The titles and subtitles expected below are the English texts.
beforeAll(() => void i18n.changeLanguage('en'))

// Each row lists codes that must all lead to one category. Numbers, strings, surrounding blanks
// and a leading zero make no difference: `5812`, '5812' and ' 05812 ' are the same code. What is
// missing or is no number falls to 'other', just as codes without a category of their own do.
test.each([
  [['5812', 5812, ' 05812 '], 'cafes'],
  [['5999'], 'shopping'],
  [[3005, 3700], 'travel'],
  [[3400], 'transport'],
  [[4829], 'atm'],
  [[8398], 'charity'],
  [[8100, 7000, '0', 'abc', '', undefined, null], 'other'],
])('the codes %j are for %s', (codes, category) => {
  // The set folds equal answers together, so a single code that strays adds a second category and
  // fails the row.
  expect(new Set(codes.map(cardTransactionCategory))).toEqual(new Set([category]))
})

/**
 * Only the last test uses it, as the one known time.
 */
const at = '2025-07-05T14:05:00.000Z'
/**
 * `changes` is spread last, so an explicit `amount: undefined` removes the default 1250. The rows
 * without an amount depend on that.
 */
const transaction = (changes: Partial<CardTransaction>): CardTransaction => ({ id: 't', type: 'spend', status: 'completed', amount: 1250, ...changes })

// Amounts come in hundredths and lose their sign: 1250 reads '12.5' and -399 reads '3.99'. For
// collateral and transfers the sign decides the direction, whereas a repayment of -100 is still
// received.
test.each<[string, Partial<CardTransaction>, object]>([
  [
    'a purchase',
    { merchantName: 'Cafe Luz', merchantCategoryCode: '5812' },
    { kind: 'payment', title: 'Cafe Luz', category: 'cafes', amount: '12.5', currency: 'USD', subtitle: '' },
  ],
  ['a refund', { status: 'reversed' }, { kind: 'receive', isPositive: true, status: 'refunded', title: 'Card payment', subtitle: 'Canceled' }],
  ['a declined one', { status: 'declined' }, { kind: 'payment', isPositive: false, status: 'failed', subtitle: 'Failed' }],
  ['cash', { merchantCategoryCode: 6011 }, { title: 'ATM Withdrawal', category: 'atm' }],
  ['a fee', { type: 'fee', amount: -399, merchantName: 'the big bank' }, { amount: '3.99', category: undefined, counterpartyInitials: 'TB' }],
  ['money from the card', { type: 'collateral', amount: -5000 }, { title: 'Move from Spending Balance', spendingBalanceMove: 'from', amount: '50', isPositive: false }],
  [
    'a move without an amount',
    { type: 'collateral', amount: undefined },
    { title: 'Move to Spending Balance', spendingBalanceMove: 'to', amount: '0', hideAmount: true },
  ],
  ['a purchase without an amount', { amount: undefined }, { hideAmount: true }],
  ['an empty currency', { currency: '' }, { currency: 'USD' }],
  ['a transfer out', { type: 'transfer', amount: -100 }, { kind: 'payment' }],
  ['a transfer in', { type: 'transfer', amount: 100 }, { kind: 'receive' }],
  ['a repayment', { type: 'payment', amount: -100 }, { kind: 'receive', title: 'Repayment' }],
  ['a stablecoin', { currency: 'usdc' }, { currency: 'USD' }],
  ['an unknown type and status', { type: 'gift' as 'fee', status: 'odd' as 'pending' }, { title: '', status: undefined, kind: 'payment' }],
])('the row of %s', (_, changes, row) => {
  expect(cardTransactionToRow(transaction(changes), t)).toMatchObject(row)
})

test('what has no time stands right beside its neighbour, or is new', () => {
  vi.setSystemTime('2026-01-01T00:00:00.000Z')
  const times = (...known: (string | undefined)[]) => cardTransactionEntries(known.map((authorizedAt) => transaction({ authorizedAt }))).map((entry) => entry.at)
  // One millisecond before `at`, which is where an entry without a time is put, whether it comes
  // first or second in the list.
  const before = '2025-07-05T14:04:59.999Z'
  expect(times(undefined, at)).toEqual([before, at])
  expect(times(at, undefined)).toEqual([at, before])
  expect(times(undefined)).toEqual(['2026-01-01T00:00:00.000Z'])
  vi.useRealTimers()
})
