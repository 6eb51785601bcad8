/*
 * Checks which lines an account turns into, in which order and under which labels. The cases with
 * linesOf run from the API record to the share message and compare finished text, while the others
 * look at the fields, currency and title themselves.
 */
import { expect, test } from 'vitest'
import type { VirtualAccount } from '@/api'
import { translate as t } from '@/i18n'
import { accountDetailsFromApi, buildShareMessage } from './account-details'

/**
 * Has no holder, IBAN or account number, so a case gets just the lines that its own fields bring.
 */
const account = (fields: object): VirtualAccount => ({ id: 'va-1', currency: 'EUR', currencyOut: 'EURC', schema: 'bank_sepa', reference: '', ...fields })

const linesOf = (fields: object) => buildShareMessage(accountDetailsFromApi(account(fields)).local.fields, t).split('\n')

// In the first case the detailed name and IBAN differ from the account's own in spaces alone and
// are dropped. payment_ref repeats the reference, which has no line but counts as seen, and of the
// two equal bank names the first stays.
test.each<[string, object, string[]]>([
  [
    'its own fields first, each value once whatever its spacing',
    {
      accountHolder: 'Ada Berg',
      iban: 'DE89 3704',
      reference: 'AB-1',
      details: { beneficiaryName: 'Ada  Berg', iban: 'DE893704', payment_ref: 'AB -1', bankName: 'Sandbox', bank_name: 'Sandbox' },
    },
    ['Beneficiary: Ada Berg', 'IBAN: DE89 3704', 'Bank Name: Sandbox'],
  ],
  ['whose it is may stand in the details', { details: { lastName: ' ', firstName: 'Ada', companyName: 'Berg Ltd' } }, ['Beneficiary: Ada', 'Company Name: Berg Ltd']],
  [
    'an address in the order of a letter, and whatever else the bank adds',
    { details: { bank_address: { country: 'DE', floor: '3rd', city: 'Berlin', street_line_1: 'Main Street 1', state: null }, branch: 7 } },
    ['Bank Address: Main Street 1, Berlin, DE, 3rd', 'Branch: 7'],
  ],
  [
    'what cannot be read is left out',
    { reference: 'A', details: { schema: 'x', currency: 'EUR', accountType: 'y', codes: ['1'], active: true, none: null, blank: ' ', line2Address: 'B' } },
    ['Line2 Address: B'],
  ],
  ['nothing at all', { details: null }, ['']],
])('the lines of an account: %s', (_, fields, lines) => expect(linesOf(fields)).toEqual(lines))

test.each(['bank_name', 'bankName', 'BANK_NAME'])('the bank’s name, sent as "%s", is labelled in the person’s language', (key) => {
  // The three spellings come down to 'bankname', the key in the label table.
  const { fields } = accountDetailsFromApi(account({ details: { [key]: 'Sandbox' } })).local
  expect(fields).toEqual([{ labelKey: 'virtualAccount.details.fields.bankName', value: 'Sandbox' }])
})

test('an account in a currency that is not offered shows as a European one', () => {
  // CHF gives way to EUR before flag and title are looked up, so those turn European as well.
  const { currency, countryCode, local } = accountDetailsFromApi(account({ currency: 'chf' }))
  expect([currency, countryCode, t(local.accountLabelKey)]).toEqual(['EUR', 'EU', 'EUR Bank Account'])
})
