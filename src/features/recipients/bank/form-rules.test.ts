// @vitest-environment jsdom
import { expect, test } from 'vitest'
import {
  addBankRecipientResolver,
  applyDraftToBankRecipient,
  bankRecipientToDraft,
  bankRecipientToSaveDto,
  createEmptyAddBankRecipientDraft,
  draftToRecipientFromAddBank,
  type AddBankRecipientDraft,
} from '.'

/**
 * Lower case and groups of four on purpose: the resolver must accept it as it is, and the request
 * must carry it joined and in upper case.
 */
const GREEK_IBAN = 'gr16 0110 1250 0000 0001 2300 695'

/**
 * A person by default, with blanks around the first name that must be gone from labels and
 * requests.
 */
const draft = (fields: Partial<AddBankRecipientDraft>): AddBankRecipientDraft => ({
  ...createEmptyAddBankRecipientDraft(),
  transferMethod: 'bicSwift',
  firstName: ' Eva ',
  lastName: 'Berg',
  ...fields,
})

/**
 * Greece is in SEPA, so the IBAN alone is enough.
 */
const greek = draft({ countryCode: 'GR', iban: GREEK_IBAN })
/**
 * Turkey has IBANs but is outside SEPA, so the BIC and the state are needed as well.
 */
const turkish = draft({ countryCode: 'TR', iban: 'TR33 0006 1005 1978 6457 8413 26', bicSwift: 'tgba tris', stateCode: '34' })
const british = draft({ countryCode: 'GB', accountNumber: '12345678', sortCode: '12-34-56' })
/**
 * With the method "ach" the routing number is asked for and the BIC is not. The account number is
 * text, so its leading zeros survive.
 */
const american = draft({ countryCode: 'US', transferMethod: 'ach', accountNumber: '000123', achRoutingNumber: '1', stateCode: 'ny' })
/**
 * Of the same kind as the American account, but paid by BIC, and with a state that has its prefix
 * already.
 */
const canadian = draft({ countryCode: 'CA', accountNumber: '000123', bicSwift: 'ROYCCAT2XXX', stateCode: 'CA-ON' })

// Each row names the fields at fault and the type of each error; an empty object means that the
// draft passes. "696" keeps the form of an IBAN but breaks the check digits, and "GR16 0110 1250"
// has 12 characters where at least 15 are needed. Under DE the Greek IBAN is still valid in
// itself, so only the country is wrong. Switching the American account to SWIFT makes its empty
// BIC count, while its routing number is no longer looked at.
test.each([
  ['nothing chosen', draft({}), { countryCode: 'required' }],
  ['a Greek account', greek, {}],
  ['one wrong digit', { ...greek, iban: GREEK_IBAN.replace('695', '696') }, { iban: 'invalid' }],
  ['an IBAN that is too short', { ...greek, iban: 'GR16 0110 1250' }, { iban: 'invalid' }],
  ['an IBAN of another country', { ...greek, countryCode: 'DE' }, { iban: 'countryMismatch' }],
  ['a Turkish account', turkish, {}],
  ['the same without BIC and region', { ...turkish, bicSwift: ' ', stateCode: ' ' }, { bicSwift: 'required', stateCode: 'required' }],
  ['a BIC of nine characters', { ...turkish, bicSwift: 'TGBATRISX' }, { bicSwift: 'invalid' }],
  ['a British account', british, {}],
  ['a sort code in groups', { ...british, sortCode: '12 34 56' }, {}],
  ['too few digits', { ...british, accountNumber: '1234567', sortCode: '12-34-5' }, { accountNumber: 'invalid', sortCode: 'invalid' }],
  ['a sort code of hyphens', { ...british, sortCode: '--' }, { sortCode: 'required' }],
  ['an American account', american, {}],
  ['the same by SWIFT', { ...american, transferMethod: 'bicSwift' }, { bicSwift: 'required' }],
  ['a region that is too long', { ...american, stateCode: 'CAL-1' }, { stateCode: 'invalid' }],
  ['a Canadian account', canadian, {}],
  ['a company without a name', { ...greek, accountHolderType: 'company' }, { companyName: 'required' }],
  ['a person with half a name', { ...greek, lastName: ' ' }, { lastName: 'required' }],
  ['an e-mail without its end', { ...greek, email: 'eva@bank' }, { email: 'invalid' }],
] as const)('%s', (_, values, types) => {
  const errors = Object.fromEntries(Object.entries(types).map(([field, type]) => [field, { type }]))
  // On failure the values must be empty, on success the very texts that were typed, blanks
  // included.
  expect(addBankRecipientResolver(values)).toEqual({ values: Object.keys(types).length ? {} : values, errors })
})

/**
 * The label is the one the test passes in below, not one worked out from the draft, which is why
 * the company is labelled "Eva" too.
 */
const EVA = { label: 'Eva', beneficiaryFirstName: 'Eva', beneficiaryLastName: 'Berg' }

// Every draft gets an e-mail, and toEqual would fail if it turned up in the request. The BIC and
// the state typed for another country vanish by two routes: detailsOf empties the BIC for a SEPA
// country, and resolveRecipientState drops the state. "34" goes out as "TR-34", while "CA-ON"
// keeps its one prefix. Without a routing number the American account has no complete destination,
// so there is no request.
test.each([
  ['a Greek account', greek, { ...EVA, destinationIban: 'GR1601101250000000012300695' }],
  [
    'one for which a state and a BIC of another country were typed before',
    { ...greek, stateCode: 'CA', bicSwift: 'EXMPUS33' },
    { ...EVA, destinationIban: 'GR1601101250000000012300695' },
  ],
  ['a Turkish account', turkish, { ...EVA, destinationIban: 'TR330006100519786457841326', bic: 'TGBATRIS', state: 'TR-34' }],
  ['a British account', british, { ...EVA, accountNumber: '12345678', sortCode: '123456' }],
  ['an American account', american, { ...EVA, accountNumber: '000123', routingNumber: '1', state: 'US-NY' }],
  ['a Canadian account', canadian, { ...EVA, accountNumber: '000123', bic: 'ROYCCAT2XXX', state: 'CA-ON' }],
  [
    'a company',
    { ...greek, accountHolderType: 'company', companyName: ' Ulmen KG ' },
    { label: 'Eva', destinationIban: 'GR1601101250000000012300695', beneficiaryCompanyName: 'Ulmen KG' },
  ],
  ['a number without a bank', { ...american, achRoutingNumber: '' }, undefined],
] as const)('%s is saved with what its country needs, and without the e-mail', (_, values, request) =>
  expect(bankRecipientToSaveDto(draftToRecipientFromAddBank({ ...values, email: 'eva@example.org' }), 'Eva')).toEqual(request),
)

// The contact id wins over the IBAN in buildWithdrawDestination, and a destination by contact
// gives no request.
test('an account that is saved already is not saved again', () =>
  expect(bankRecipientToSaveDto({ ...draftToRecipientFromAddBank(greek), contactId: 'c1' }, 'Eva')).toBeUndefined())

test('who edits an account finds everything as typed, a company too, and keeps the recipient', () => {
  // The first and last names must be empty here, since a company's recipient does not keep them
  // and the round trip would differ.
  const company = { ...turkish, accountHolderType: 'company', companyName: 'Ulmen KG', firstName: '', lastName: '' } as const
  const recipient = draftToRecipientFromAddBank(company)
  // The company's name becomes the full name, from which bankRecipientToDraft reads it back.
  expect(recipient).toMatchObject({ title: 'Ulmen KG', fullName: 'Ulmen KG', subtitle: 'IBAN', accountLabel: turkish.iban })
  expect(bankRecipientToDraft(recipient)).toEqual(company)

  // Only the id survives from the Turkish account. Its IBAN, BIC and state must be overwritten
  // with empty text, or the payout would still go to the old IBAN.
  expect(applyDraftToBankRecipient({ ...recipient, id: 'bank-new-1' }, british)).toEqual({
    ...draftToRecipientFromAddBank(british),
    id: 'bank-new-1',
    title: 'Eva Berg',
    subtitle: 'Account Number',
    accountLabel: '12345678',
  })
})
