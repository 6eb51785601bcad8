// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { bankContactChanges, bankContactResolver, inputsFor, type BankContactInputs } from './contact-changes'

/**
 * Changes are measured against this label and currency. Its BIC is only known to exist, so
 * whatever BIC is typed counts as a change.
 */
const contact = { id: 'b1', label: 'Workshop', last4: '1326', country: 'TR', schema: 'bank_swift', currency: 'EUR', hasBic: true }

// Each row lays a few typed inputs over the untouched form, so a field missing from the expected
// object is one that would not be sent. "Workshop " trims to the old label and drops out, while "
// 3 4a" loses its blanks and becomes "34A" with no country before it. Names typed for a person are
// ignored once the holder is a company.
test.each<[string, Partial<BankContactInputs>, object]>([
  ['nothing', {}, {}],
  ['the old name with a blank', { label: 'Workshop ' }, {}],
  ['a new name and a BIC in groups', { label: ' Garage ', bicSwift: 'tgba tris' }, { label: 'Garage', bic: 'TGBATRIS' }],
  ['the currency it has', { currency: 'EUR' }, {}],
  ['another currency, and a state without its country', { currency: 'USD', stateCode: ' 3 4a' }, { currency: 'USD', state: '34A' }],
  ['a person', { firstName: ' Eva ', lastName: 'Berg' }, { beneficiaryFirstName: 'Eva', beneficiaryLastName: 'Berg' }],
  [
    'a company, after a person was typed',
    { accountHolderType: 'company', companyName: 'Ulmen KG', firstName: 'Eva', lastName: 'Berg' },
    { beneficiaryCompanyName: 'Ulmen KG' },
  ],
  ['a company without a name', { accountHolderType: 'company', companyName: ' ' }, {}],
])('%s', (_, inputs, changes) => expect(bankContactChanges(contact, { ...inputsFor(contact), ...inputs })).toEqual(changes))

// Blank names are fine together, since the contact then keeps its holder, but one without the
// other is an error on the empty field. The last row shows that this holds only for a person.
test.each<[string, Partial<BankContactInputs>, object]>([
  ['no name', { label: ' ' }, { label: { type: 'required' } }],
  ['a BIC of nine characters', { bicSwift: 'TGBATRISX' }, { bicSwift: { type: 'invalid' } }],
  ['half a name', { firstName: 'Eva' }, { lastName: { type: 'required' } }],
  ['the other half', { lastName: 'Berg' }, { firstName: { type: 'required' } }],
  ['half a name behind a company', { firstName: 'Eva', accountHolderType: 'company' }, {}],
])('%s', (_, inputs, errors) => expect(bankContactResolver({ ...inputsFor(contact), ...inputs }).errors).toEqual(errors))
