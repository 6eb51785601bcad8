// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { translate } from '@/i18n'
import type { BankAccountRecipient, CryptoWalletRecipient } from '../recipient'
import {
  applySavedRecipientCustomName,
  bankDetailLabels,
  createEmptyAddBankRecipientDraft,
  draftToRecipientFromAddBank,
  getBankDetailRows,
  getBankReviewDetailRows,
  getSavedRecipientHeaderSubtitle,
  getSavedRecipientHeaderTitle,
  getSavedRecipientRenameValue,
} from '.'

/**
 * Starts from an empty draft, so a row shows only the details that the case names.
 */
const typed = (details: Partial<BankAccountRecipient>): BankAccountRecipient => ({
  ...draftToRecipientFromAddBank(createEmptyAddBankRecipientDraft()),
  title: 'Eva Berg',
  fullName: 'Eva Berg',
  ...details,
})

/**
 * The title is the contact's label and the full name stays "Eva Berg", so the cases can tell the
 * two apart.
 */
const saved = (bankSchema: string): BankAccountRecipient => typed({ contactId: 'c1', title: 'Rent', last4: '3000', bankSchema })

// The columns are the rows joined into one text, the header's title and its subtitle. Outer blanks
// go, but the groups of an IBAN stay. The routing number appears only under the method "ach",
// which the empty draft must therefore begin with.
test.each([
  ['an IBAN', typed({ iban: ' GR16 0110 ', email: 'eva@example.org' }), 'IBAN GR16 0110, Email eva@example.org', 'Eva Berg', 'IBAN: GR16 0110'],
  ['an IBAN with its BIC', typed({ iban: 'TR33', bicSwift: 'TGBATRIS' }), 'IBAN TR33, BIC/SWIFT TGBATRIS', 'Eva Berg', 'IBAN: TR33'],
  ['a sort code', typed({ accountNumber: '12345678', sortCode: '12-34-56' }), 'Account number 12345678, Sort code 12-34-56', 'Eva Berg', 'Account Number: 12345678'],
  ['a routing number', typed({ accountNumber: '123', achRoutingNumber: '021' }), 'Account number 123, ACH routing number 021', 'Eva Berg', 'Account Number: 123'],
  ['a saved SEPA account', saved('bank_sepa'), 'IBAN •••• 3000', 'Rent', 'IBAN: •••• 3000'],
  ['a saved American account', saved('bank_us'), 'Account number •••• 3000', 'Rent', 'Account Number: •••• 3000'],
])('%s', (_, recipient, account, title, subtitle) => {
  const rows = getBankReviewDetailRows(recipient, bankDetailLabels(translate))
  expect(rows.map(({ label, value }) => `${label} ${value}`).join(', ')).toBe(account)
  // The holder's name comes first even for a saved account, whose header shows "Rent" instead.
  expect(getBankDetailRows(recipient, bankDetailLabels(translate))).toEqual([{ label: 'Name', value: 'Eva Berg' }, ...rows])
  expect(getSavedRecipientHeaderTitle(recipient)).toBe(title)
  expect(getSavedRecipientHeaderSubtitle(recipient)).toBe(subtitle)
})

test('a wallet takes a name of its own, and keeps the old one when none is typed', () => {
  const wallet: CryptoWalletRecipient = { id: 'w', kind: 'cryptoWallet', title: 'So11…1112', subtitle: 'So11…1112', address: 'So1' }
  const named = applySavedRecipientCustomName(wallet, ' Mum ')
  expect(named).toMatchObject({ title: 'Mum', customName: 'Mum' })
  // A blank name clears customName but leaves the title, so "Mum" is still shown.
  expect(applySavedRecipientCustomName(named, ' ')).toMatchObject({ title: 'Mum', customName: '' })
  // In order: an unsaved wallet begins blank, a saved one with its title, and a named one with its
  // own name.
  expect([wallet, { ...wallet, contactId: 'c1' }, named].map(getSavedRecipientRenameValue)).toEqual(['', 'So11…1112', 'Mum'])
})
