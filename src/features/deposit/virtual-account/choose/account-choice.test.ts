/*
 * Checks how accountChoice picks the currency in front and sums up the person's accounts in it,
 * against one shared list of channels. The helpers build channels and accounts from short strings
 * such as 'EUR bank_sepa EURC', and toMatchObject leaves the fields that a case does not name
 * unchecked.
 */
import { expect, test } from 'vitest'
import { accounts, channels } from '../fake-bank'
import { accountChoice } from './account-choice'

/**
 * The case is mixed and the order differs from the expected USD, EUR, GBP, AUD. CHF has a channel
 * but is expected to drop out.
 */
const served = channels('GBP bank_uk', 'USD bank_us', 'eur bank_sepa', 'EUR bank_sepa_instant', 'CHF bank_ch', 'AUD bank_au closed')

test('a chosen currency without a channel gives way to the first one, and comes back', () => {
  expect(accountChoice(served, [], 'COP')).toMatchObject({ currencies: ['USD', 'EUR', 'GBP', 'AUD'], currency: 'USD' })
  expect(accountChoice([...served, ...channels('cop bank_cop')], [], 'COP')).toMatchObject({ currency: 'COP' })
  expect(accountChoice(channels('CHF bank_ch'), [], 'USD')).toBeNull()
})

test.each([
  ['nobody has an account yet', 'EUR', [], { isBlocked: false, account: undefined, activatedCorridors: [], settlementCurrency: undefined }],
  ['the one of the plan is elsewhere', 'USD', ['EUR bank_sepa EURC'], { isBlocked: true, account: undefined }],
  ['another kind is on offer', 'EUR', ['eur bank_sepa EURC'], { isBlocked: false, activatedCorridors: ['SEPA'], settlementCurrency: 'EUR' }],
  ['every kind is there, and they settle apart', 'EUR', ['EUR bank_sepa EURC', 'EUR bank_sepa_instant USDC'], { activatedCorridors: [], settlementCurrency: undefined }],
  ['what is closed can still be looked at', 'AUD', [], { isBlocked: false, corridors: [expect.objectContaining({ closed: true })] }],
])('%s', (_, currency, own, choice) => {
  expect(accountChoice(served, accounts(...own), currency)).toMatchObject(choice)
})
