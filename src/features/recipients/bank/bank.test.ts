// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { bankDetailsKind, isSepaCountry, needsStateCode, resolveBeneficiaryFields, resolveRecipientState } from '.'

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
