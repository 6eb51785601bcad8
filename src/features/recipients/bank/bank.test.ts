// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { NO_BANK_DETAILS, type BankAccountRecipient } from '../recipient'
import { bankDetailsKind, buildWithdrawDestination, isSepaCountry, needsStateCode, resolveBeneficiaryFields, resolveRecipientState } from '.'

// The rows cover each branch: GB has a kind of its own, CH is in SEPA and needs no state, TR has
// IBANs outside SEPA and needs one, and CA is in neither list. Lower case "de" matches no list and
// so falls through to "us".
test.each([
  ['GB', 'uk', false],
  ['CH', 'iban', false],
  ['TR', 'iban', true],
  ['CA', 'us', true],
  ['de', 'us', true],
  [null, null, false],
] as const)('an account in %s has details of the kind %s', (country, kind, needsState) => {
  expect(bankDetailsKind(country)).toBe(kind)
  expect(needsStateCode(country, isSepaCountry(country ?? ''))).toBe(needsState)
})

// The prefix is added only when the state does not begin with the country already: " ca" becomes
// "US-CA", and "us-ca" stays whole. In TR, "ca-01" begins with another code, so it is prefixed in
// full. DE and GB need no state and drop it.
test.each([
  ['US', ' ca', 'US-CA'],
  ['US', 'us-ca', 'US-CA'],
  ['TR', 'ca-01', 'TR-CA-01'],
  ['US', ' ', undefined],
  ['DE', 'CA', undefined],
  ['GB', 'CA', undefined],
])('in %s the state "%s" goes out as %s', (countryCode, stateCode, state) => expect(resolveRecipientState({ countryCode, stateCode })).toBe(state))

const holder = { accountHolderType: 'personal', firstName: ' Ada ', lastName: 'Berg', fullName: 'Ada Berg' } as const

test.each([
  [holder, { beneficiaryFirstName: 'Ada', beneficiaryLastName: 'Berg' }],
  [{ ...holder, lastName: ' ' }, {}],
  [{ ...holder, accountHolderType: 'company', fullName: ' Ulmen KG ' }, { beneficiaryCompanyName: 'Ulmen KG' }],
] as const)('%o is named as %o', (recipient, fields) => expect(resolveBeneficiaryFields(recipient)).toEqual(fields))

/**
 * The cast stands in for the id, title and other fields that buildWithdrawDestination does not
 * read.
 */
const empty = { kind: 'bankAccount', ...NO_BANK_DETAILS } as BankAccountRecipient
/**
 * Every kind of detail is filled in at once, so the rows below can empty the stronger ones one by
 * one and see which comes next.
 */
const full = { ...empty, iban: 'de89 3704 0044 0532 0130 00', accountNumber: ' 1234 5678', achRoutingNumber: '021 000021', sortCode: '12-34 56', bicSwift: 'sand de ff' }
const accountNumber = '12345678'

// The sort code "- -" is empty once blanks and hyphens are gone, so that row falls through to the
// BIC. A number or a BIC alone reaches no bank.
test.each([
  ['a saved account', { ...full, contactId: 'c1' }, { contactId: 'c1' }],
  ['an IBAN before a number', full, { destinationIban: 'DE89370400440532013000' }],
  ['a routing number before a sort code', { ...full, iban: ' ' }, { accountNumber, routingNumber: '021000021' }],
  ['a sort code before a BIC', { ...full, iban: '', achRoutingNumber: '' }, { accountNumber, sortCode: '123456' }],
  ['a BIC', { ...full, iban: '', achRoutingNumber: '', sortCode: '- -' }, { accountNumber, bic: 'SANDDEFF' }],
  ['a number alone', { ...empty, accountNumber }, undefined],
  ['a BIC alone', { ...empty, bicSwift: 'SANDDEFF' }, undefined],
])('a payout goes by %s', (_, recipient, destination) => expect(buildWithdrawDestination(recipient)).toEqual(destination))
