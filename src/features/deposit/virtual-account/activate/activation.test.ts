/*
 * Checks which tab `activationOf` puts in front, how long an approval keeps asking for an account,
 * and that a currency without channels gives null.
 */
import { expect, test } from 'vitest'
import { accounts, channels } from '../fake-bank'
import { activationOf } from './activation'

/**
 * For EUR the tabs are `bank_sepa` at 0, `bank_sepa_instant` at 1 and `bank_swift` at 2. The USD
 * channel has to drop out, and the "eur" in lower case has to count.
 */
const served = channels('USD bank_us', 'EUR bank_sepa', 'eur bank_sepa_instant', 'EUR bank_swift')

// Each row gives the accounts held, the chosen tab, the approved schema, then the expected schema
// and whether it is activated. In the last row tab 7 is cut to 2, the last index; where no tab
// qualifies, the search gives -1, which is raised to 0.
test.each([
  ['the first kind without an account', ['EUR bank_sepa'], null, null, 'bank_sepa_instant', false],
  ['the first one when all are there', ['EUR bank_sepa', 'eur bank_sepa_instant', 'EUR bank_swift'], null, null, 'bank_sepa', true],
  ['what has just been approved', [], null, 'bank_swift', 'bank_swift', false],
  ['the tab that was chosen, even then', ['EUR bank_sepa'], 0, 'bank_swift', 'bank_sepa', true],
  ['the next kind once what was approved has its account', ['EUR bank_swift', 'EUR bank_sepa'], null, 'bank_swift', 'bank_sepa_instant', false],
  ['the first one when what was approved is no longer offered', [], null, 'bank_gone', 'bank_sepa', false],
  ['the last one when there are fewer tabs than before', [], 7, null, 'bank_swift', false],
] as const)('in front stands %s', (_, own, chosenTab, approved, schema, activated) => {
  const activation = activationOf({ channels: served, accounts: accounts(...own), currency: 'EUR' }, chosenTab, approved)
  expect([activation?.corridor.schema, activation?.activated]).toEqual([schema, activated])
})

test('an approval asks for an account only until there is one', () => {
  // The chosen tab is 0 throughout, which shows that the approval is kept whatever tab is in
  // front. An account of the same kind in USD does not settle it; one in "eur" does.
  const asksFor = (...own: string[]) => activationOf({ channels: served, accounts: accounts(...own), currency: 'EUR' }, 0, 'bank_swift')?.approvedSchema
  expect([asksFor(), asksFor('USD bank_swift'), asksFor('eur bank_swift')]).toEqual(['bank_swift', 'bank_swift', null])
})

// With no corridors the index still comes out as 0, where the empty list has nothing, hence null.
test('a currency without a channel has nothing to activate', () => {
  expect(activationOf({ channels: served, accounts: [], currency: 'COP' }, null, null)).toBeNull()
})
