// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { accounts, channels } from '../virtual-account/fake-bank'
import { accountBeside, shownAccount } from './shown-account'

/**
 * Swiss francs and pounds are left out on purpose, to cover currencies without a channel.
 */
const served = channels('USD bank_us', 'USD bank_swift', 'EUR bank_sepa', 'EUR bank_sepa_instant')
/**
 * Each line also serves as the account's id. The lower-case 'usd' checks that case does not
 * matter, and the list is deliberately not in the order of the currencies.
 */
const own = ['EUR bank_sepa EURC', 'usd bank_swift USDC', 'CHF bank_ch USDC']
const [euros, dollars, francs] = own as [string, string, string]

/**
 * The pounds contradict the dollar account, so a result in dollars proves that the account leads.
 */
const place = { fiatId: 'gbp', accountId: dollars, currentId: dollars, chosenSchema: null }

// In the first row the tabs are bank_swift, from the account, then bank_us, from the channels; the
// second bank_swift is dropped as a duplicate. An id that is not listed falls back to `fiatId`,
// where 'eur' still finds the euro account.
test.each([
  ['the account leads, whatever the step was opened for', {}, { currency: 'usd', schemas: ['bank_swift', 'bank_us'], activeSchema: 'bank_swift', countryCode: 'US' }],
  ['a tab without an account', { chosenSchema: 'bank_us' }, { account: undefined, details: undefined, corridor: { schema: 'bank_us' }, swipedFrom: dollars }],
  ['after a swipe', { currentId: euros }, { currency: 'eur', activeSchema: 'bank_sepa', account: { id: euros }, settlementToken: 'EURC' }],
  ['a tab that the new currency lacks', { currentId: euros, chosenSchema: 'bank_us' }, { activeSchema: 'bank_sepa' }],
  ['an unlisted currency', { currentId: francs }, { schemas: ['bank_ch'], countryCode: null, account: { id: francs } }],
  ['an account that is not listed', { fiatId: 'eur', accountId: 'new', currentId: 'new' }, { currency: 'eur', account: { id: euros } }],
  ['neither account nor channel', { fiatId: 'cop', accountId: 'new', currentId: 'new' }, { schemas: [], activeSchema: undefined, account: undefined }],
])('%s', (_, changes, shown) => {
  expect(shownAccount({ accounts: accounts(...own), channels: served }, { ...place, ...changes })).toMatchObject(shown)
})

test('of two accounts of the same kind, the one that was asked for is shown', () => {
  const [first, second] = ['EUR bank_sepa EURC', 'EUR bank_sepa USDC'] as const
  const asked = { fiatId: 'eur', accountId: first, currentId: second, chosenSchema: null }
  // Both accounts match the schema, so only looking at the current one first yields the second.
  expect(shownAccount({ accounts: accounts(first, second), channels: served }, asked)).toMatchObject({ account: { id: second }, swipedFrom: second })
})

test.each([
  ['as before in this currency', ['EUR bank_sepa USDC'], 'eur', 'USDC'],
  ['euros for euros', [], 'eur', 'EURC'],
  ['dollars for all others', [], 'gbp', 'USDC'],
])('what a further account settles in first: %s', (_, lines, fiatId, token) => {
  // No account has this schema, so the token comes from the currency's first account, or from the
  // default if there is none.
  const gone = { fiatId, accountId: 'new', currentId: 'new', chosenSchema: 'bank_sepa_instant' }
  expect(shownAccount({ accounts: accounts(...lines), channels: served }, gone).settlementToken).toBe(token)
})

test('a swipe goes through all accounts in the order of their currencies, and ends there', () => {
  const beside = (from: string, step: 1 | -1) => accountBeside(accounts(...own), from, step)?.id
  // Dollars come before euros, and francs, being unlisted, come last.
  expect([beside(dollars, 1), beside(euros, 1), beside(francs, 1)]).toEqual([euros, francs, undefined])
  // An unknown id has index -1; one step on would be index 0, the dollar account, so it must be
  // caught beforehand.
  expect([beside(francs, -1), beside(dollars, -1), beside('gone', 1)]).toEqual([euros, undefined, undefined])
})
