// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { CardTransaction } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { i18n } from '@/i18n'
import { connectMainCurrency } from '@/money/main-currency'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { CardTransactionDetailsPopup } from './CardTransactionDetailsPopup'

// Vitest moves this call above the imports, so the factory loads the fake backend itself instead
// of using the import above. Everything that asks through the http client then gets the answers
// given to startBackend.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * A completed purchase with its amount in cents: 1250 is shown as $12.50. The time is built from
 * local parts, with months counted from 0, so it reads "5 Jul, 14:05" in any time zone.
 */
const payment = (changes: Partial<CardTransaction>): CardTransaction => ({
  id: 'ct-1',
  type: 'spend',
  status: 'completed',
  amount: 1250,
  merchantName: 'Cafe Luz',
  merchantCategoryCode: '5812',
  cardLast4: '4821',
  authorizedAt: new Date(2025, 6, 5, 14, 5).toISOString(),
  ...changes,
})

const receipt = { memo: 'Two cups' }
const sheet = (transaction?: CardTransaction) => <CardTransactionDetailsPopup transaction={transaction} onClose={() => {}} />

/**
 * Waits until the sheet is drawn and its requests have come to rest, so that counts of requests
 * are final. The returned function draws the same tree again, which keeps the component's state;
 * called with nothing, it closes the sheet.
 */
async function open(transaction: CardTransaction) {
  const { rerender } = render(sheet(transaction), inApp)
  await screen.findByText('Support')
  await settled()
  return (next?: CardTransaction) => rerender(sheet(next))
}

/**
 * Keeps the order of the given list, not of the screen. A comparison with it proves which texts
 * are there, not where they stand.
 */
const shown = (texts: string[]) => texts.filter((text) => screen.queryAllByText(text).length > 0)

/**
 * The share button stands for the open receipt, since the sheet itself does not show that text in
 * these tests.
 */
const hasOpenReceipt = () => screen.queryByText('Share PDF') !== null

// The query cache is shared by all tests here. Without clearing it, a receipt read by one test
// could answer the next, and the counts of requests would be wrong.
beforeEach(async () => {
  await i18n.changeLanguage('en')
  queryClient.clear()
  startBackend({ 'GET /cards/transactions/ct-1': { ...payment({}), receipt } })
})

/**
 * Every label that a row below may expect. As the whole list is filtered each time, a label that
 * shows up where it should not fails the test as well.
 */
const STATS = ['Status', 'Paid from', 'Received into', 'Attempted from', 'Refunded to', 'Card', 'ATM fee', 'Residue', 'Category', 'Reason', 'View Receipt']

// Each row gives the changes to the payment, the texts that must be there, the exact set of
// labels, and the number of requests. A plain purchase asks once for its receipt; one that brings
// its receipt asks for nothing.
test.each<[string, Partial<CardTransaction>, string[], string[], number]>([
  ['a purchase', {}, ['-$12.50', '5 Jul, 14:05', 'Cards USD balance', '••4821', 'Cafes'], ['Status', 'Paid from', 'Card', 'Residue', 'Category', 'View Receipt'], 1],
  ['one that brings its receipt', { receipt }, ['-$12.50'], ['Status', 'Paid from', 'Card', 'Residue', 'Category', 'View Receipt'], 0],
  [
    'a declined one',
    { status: 'declined', declinedReason: 'Insufficient Funds' },
    ['-$12.50', 'Rejected · 5 Jul, 14:05', 'Insufficient funds', 'Failed'],
    ['Status', 'Attempted from', 'Card', 'Category', 'Reason'],
    0,
  ],
  [
    'one declined for a new reason',
    { status: 'declined', declinedReason: 'On the Moon' },
    ['On the Moon'],
    ['Status', 'Attempted from', 'Card', 'Category', 'Reason'],
    0,
  ],
  ['a refund', { status: 'reversed' }, ['$12.50', 'Refund · 5 Jul, 14:05', 'Canceled'], ['Status', 'Refunded to', 'Residue', 'Category'], 0],
  ['cash', { merchantCategoryCode: 6011 }, ['ATM & Cash'], ['Status', 'Paid from', 'Card', 'ATM fee', 'Residue', 'Category', 'View Receipt'], 1],
  ['a repayment', { type: 'payment' }, ['$12.50', 'Other'], ['Status', 'Received into', 'Card', 'Residue', 'Category', 'View Receipt'], 0],
  ['a move to the card', { type: 'collateral' }, ['$12.50', 'USD balance', 'Spending balance'], ['Paid from', 'Received into'], 0],
])('the sheet of %s', async (_, changes, texts, stats, reads) => {
  await open(payment(changes))
  expect(shown(texts)).toEqual(texts)
  expect(shown(STATS)).toEqual(stats)
  expect(backend.asked).toHaveLength(reads)
})

// At 1.25 dollars to the euro, $12.50 becomes 10 €. The balance keeps the payment's own currency,
// where "usdc" counts as USD.
test('a payment is shown in the person’s currency, and names the balance of its own', async () => {
  const display = {
    useMe: () => ({ data: { nationality: 'gr' } }),
    useEurUsdRate: () => ({ data: { rate: 1.25 } }),
    readMe: () => ({ nationality: 'gr' }),
    readEurUsdRate: () => 1.25,
  }
  connectMainCurrency(display as never)
  await open(payment({ currency: 'usdc' }))
  expect(shown(['-10 €', 'Cards USD balance'])).toHaveLength(2)
})

test('the receipt closes with another payment and with the sheet, but not with news of the same payment', async () => {
  const show = await open(payment({ status: 'pending' }))
  // Date.now() inside the mock gives the value of the former call, so the second opening lies a
  // further second ahead.
  const openReceipt = async () => {
    // Presses too close to each other would count as one.
    vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
    fireEvent.click(screen.getByText('View Receipt'))
    await waitFor(() => expect(hasOpenReceipt()).toBe(true))
  }
  await openReceipt()
  // Same id, but a new object with another status: the receipt must stay open.
  show(payment({}))
  expect(hasOpenReceipt()).toBe(true)
  // Another id closes it. This payment brings its own receipt, so it can be opened again without
  // an answer from the backend.
  show(payment({ id: 'ct-2', receipt }))
  await waitFor(() => expect(hasOpenReceipt()).toBe(false))
  await openReceipt()
  show(undefined)
  await waitFor(() => expect(hasOpenReceipt()).toBe(false))
})

test('a sheet that leaves still shows its payment, and asks for nothing more', async () => {
  const show = await open(payment({ status: 'declined' }))
  // A declined payment has asked for nothing, so the single request counted below belongs to the
  // completed one that follows.
  show(undefined)
  show(payment({}))
  await settled()
  expect(backend.asked).toEqual(['GET /cards/transactions/ct-1'])
  show(undefined)
  expect(screen.getByText('Cafe Luz')).toBeTruthy()
  // Invalidating makes queries in active use ask again. The closed sheet is still mounted, so an
  // unchanged count shows that its receipt is no longer being asked for.
  await queryClient.invalidateQueries({ queryKey: ['cards'] })
  await settled()
  expect(backend.asked).toHaveLength(1)
})
