// @vitest-environment jsdom
import { beforeAll, expect, test } from 'vitest'
import type { CardReceipt } from '@/api'
import { i18n, translate as t } from '@/i18n'
import { cardDeclineReasonKey } from './decline-reason'
import { cardReceiptRows } from './receipt-rows'

beforeAll(() => void i18n.changeLanguage('en'))

/**
 * Made from local parts, so it reads "5 Jul, 14:05" wherever the tests run.
 */
const at = new Date(2025, 6, 5, 14, 5).toISOString()

/**
 * One string for each row, so a single comparison checks labels, values and order.
 */
const lines = (receipt: CardReceipt) => cardReceiptRows(receipt, t).map(({ label, value }) => `${label}: ${value}`)

test('a receipt tells everything that the issuer has told, in one order', () => {
  // Amounts are in cents: 1287 gives €12.87, and 1400 gives $14, shown because 1390 was billed.
  // The rate 0.923456 is cut to 0.9234, where rounding would give 0.9235. "disputed" has no words
  // of its own and stays as it is.
  const receipt: CardReceipt = {
    memo: 'Second half',
    isForcePosted: true,
    refundMethod: 'Original method',
    events: [
      { status: 'authorized', at },
      { status: 'posted', at },
      { status: 'disputed', at },
    ],
    reference: { reference: 'A1B2', rail: 'card' },
    authorizationMethod: 'Online',
    fxRate: 0.923456,
    amount: { currency: 'usd', localCurrency: 'eur', local: 1287, authorized: 1400, billed: 1390 },
    merchant: { name: 'Cafe Luz', rawName: 'LUZ CAFE 0042', categoryCode: '5812' },
    card: { type: 'VIRTUAL', last4: '1234' },
    status: 'reversed',
  }
  expect(lines(receipt)).toEqual([
    'Status: Refund',
    'Card: Virtual ••1234',
    'Category: Cafes',
    'MCC code: 5812',
    'On bank statement: LUZ CAFE 0042',
    'Merchant charged: €12.87',
    'Exchange rate: 1 USD = 0.9234 EUR',
    'Authorized amount: $14',
    'Payment method: Online',
    'Reference: A1B2 · card',
    'Authorized: 5 Jul, 14:05',
    'Posted: 5 Jul, 14:05',
    'disputed: 5 Jul, 14:05',
    'Refunded via: Original method',
    'Processing: Posted without authorization',
    'Note: Second half',
  ])
})

// Sets apart what is missing from what is 0. Empty texts, a card without its last digits and a
// statement name equal to the merchant's give no row, while an amount or rate of 0 does. "usd" and
// "USD" are one currency, so neither charge nor rate is shown, and 900 held for 900 billed is no
// news. The 1500 yen come in whole units and are not divided by 100.
test.each<[string, CardReceipt, string[]]>([
  ['nothing is told', {}, []],
  ['only empty things are told', { status: '', card: { type: 'virtual' }, merchant: { name: 'A', rawName: 'A', categoryCode: '' }, reference: {}, memo: '' }, []],
  [
    'nothing was charged abroad',
    { fxRate: 0, amount: { currency: 'usd', localCurrency: 'eur', local: 0, authorized: 0, billed: 5 } },
    ['Merchant charged: €0', 'Exchange rate: 1 USD = 0 EUR', 'Authorized amount: $0'],
  ],
  ['the merchant has the same currency', { fxRate: 1, amount: { currency: 'usd', localCurrency: 'USD', local: 900, authorized: 900, billed: 900 } }, []],
  ['the amount is in whole units', { amount: { currency: 'usd', localCurrency: 'jpy', local: 1500, localIsWholeUnits: true } }, ['Merchant charged: JPY1,500']],
  ['the card has no type and the status no words', { status: 'on_hold', card: { last4: '1234' } }, ['Status: on_hold', 'Card: ••1234']],
])('when %s', (_, receipt, expected) => {
  expect(lines(receipt)).toEqual(expected)
})

// Case, outer spaces, hyphens and doubled spaces make no difference, and a missing reason still
// gets a text.
test.each([
  ['insufficient_funds', 'Insufficient funds'],
  [' Card-Locked ', 'Card is locked'],
  ['invalid  cvc', 'Incorrect security code'],
  ['', 'Declined by the issuer'],
  [undefined, 'Declined by the issuer'],
])('the code %j says %s', (code, text) => {
  // Each code above has a key, so it may be asserted here; the next test covers codes that have
  // none.
  expect(t(cardDeclineReasonKey(code)!)).toBe(text)
})

// The second name exists on every plain object, so it shows that the lookup does not reach
// inherited properties.
test.each(['merchant_on_the_moon', 'constructor'])('%s has no words of its own', (code) => {
  expect(cardDeclineReasonKey(code)).toBeUndefined()
})
