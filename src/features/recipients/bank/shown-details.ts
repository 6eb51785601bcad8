/*
 * Turns a recipient into the texts that screens show: rows of labels and values, a header and the
 * starting text for a rename. For bank accounts nearly everything turns on the contact id. With
 * one, the account is shown by its last digits and its title; without one, by the details as typed
 * and the holder's name. Recipients of other kinds get no rows and show their own title and
 * subtitle.
 */
import type { TranslateFn } from '@/i18n'
import { getCountryName } from '@/i18n/phone'
import { formatCompactCardNumber } from '@/money'
import type { BankAccountRecipient, CryptoWalletRecipient, SendRecipient } from '../recipient'

export type BankDetailLabels = Record<'name' | 'accountNumber' | 'routingNumber' | 'sortCode' | 'iban' | 'bicSwift' | 'email', string>

export type BankDetailRow = { label: string; value: string }

export const bankDetailLabels = (t: TranslateFn): BankDetailLabels => ({
  name: t('send.recipientDetails.name'),
  accountNumber: t('send.addBankRecipient.fields.accountNumber'),
  routingNumber: t('send.addBankRecipient.fields.achRoutingNumber'),
  sortCode: t('send.addBankRecipient.fields.sortCode'),
  iban: t('send.addBankRecipient.fields.iban'),
  bicSwift: t('send.addBankRecipient.fields.bicSwift'),
  email: t('profile.account.email'),
})

/** The kinds that can have a name of their own in the contacts. */
export const isSavedRecipient = (recipient: SendRecipient): recipient is CryptoWalletRecipient | BankAccountRecipient =>
  recipient.kind === 'cryptoWallet' || recipient.kind === 'bankAccount'

/** Of a saved account, whose details the backend keeps. */
const isIbanSchema = ({ bankSchema }: BankAccountRecipient) => bankSchema === 'bank_sepa' || bankSchema === 'bank_swift'

/**
 * Missing digits count as empty text.
 */
const maskedAccount = ({ last4 = '' }: BankAccountRecipient) => formatCompactCardNumber(last4)

/** For the review: where the money goes. */
export function getBankReviewDetailRows(recipient: SendRecipient, labels: BankDetailLabels): BankDetailRow[] {
  if (recipient.kind !== 'bankAccount') return []
  // This comes before the typed details are read, so a saved account has a single row, such as
  // "IBAN" with "•••• 3000".
  if (recipient.contactId) return [{ label: isIbanSchema(recipient) ? labels.iban : labels.accountNumber, value: maskedAccount(recipient) }]
  const { iban, bicSwift, accountNumber, sortCode, achRoutingNumber, transferMethod, email } = recipient
  // Once an IBAN is there, the account number and sort code are left out even if filled in.
  // Without one, the method decides between the routing number and the BIC.
  const account: [label: string, value: string][] = iban.trim()
    ? [
        [labels.iban, iban],
        [labels.bicSwift, bicSwift],
      ]
    : [
        [labels.accountNumber, accountNumber],
        [labels.sortCode, sortCode],
        transferMethod === 'ach' ? [labels.routingNumber, achRoutingNumber] : [labels.bicSwift, bicSwift],
      ]
  // Blank values drop out here, which is why the lists above can name details that an account may
  // not have: a British one ends up with its number and sort code only.
  return [...account, [labels.email, email] as const].map(([label, value]) => ({ label, value: value.trim() })).filter(({ value }) => value)
}

/** The same rows, below the holder's name. */
export function getBankDetailRows(recipient: SendRecipient, labels: BankDetailLabels): BankDetailRow[] {
  if (recipient.kind !== 'bankAccount') return []
  // An unsaved account may fall back on its title. The title of a saved one is its label, such as
  // "Rent", and must not pass for the holder's name, so it then has no name row.
  const name = recipient.fullName || (recipient.contactId ? '' : recipient.title)
  return [...(name ? [{ label: labels.name, value: name }] : []), ...getBankReviewDetailRows(recipient, labels)]
}

/**
 * Only bank accounts have a country; all others get empty text.
 */
export const getBankCountryLabel = (recipient: SendRecipient, language: string): string =>
  recipient.kind === 'bankAccount' ? getCountryName(recipient.countryCode, language) : ''

/** A saved account goes by its label, any other by its holder. */
export const getBankAccountHeaderTitle = (recipient: SendRecipient): string =>
  (recipient.kind === 'bankAccount' && !recipient.contactId && recipient.fullName) || recipient.title

/**
 * A wallet's own name comes first. If it is missing or blank, the title is used, since
 * getBankAccountHeaderTitle returns just that for anything but a bank account.
 */
export const getSavedRecipientHeaderTitle = (recipient: SendRecipient): string =>
  (recipient.kind === 'cryptoWallet' && recipient.customName?.trim()) || getBankAccountHeaderTitle(recipient)

/** "IBAN" and "Account Number" are the same in every language. */
export function getSavedRecipientHeaderSubtitle(recipient: SendRecipient): string {
  if (recipient.kind !== 'bankAccount') return recipient.subtitle
  // The schema decides the wording, since for a saved account the IBAN field is not consulted.
  if (recipient.contactId) return `${isIbanSchema(recipient) ? 'IBAN' : 'Account Number'}: ${maskedAccount(recipient)}`
  const iban = recipient.iban.trim()
  // The IBAN comes first, as it does in the rows. With no account number either, the label made
  // when the draft was converted is the last resort.
  return iban ? `IBAN: ${iban}` : `Account Number: ${recipient.accountNumber.trim() || recipient.accountLabel}`
}

/** With what the field for a new name begins. */
export function getSavedRecipientRenameValue(recipient: SendRecipient): string {
  if (recipient.kind === 'bankAccount') return ''
  if (recipient.kind !== 'cryptoWallet') return recipient.title
  // A blank own name counts as none. Then only a wallet among the contacts offers its title; an
  // unsaved one starts with an empty field.
  return recipient.customName?.trim() || (recipient.contactId ? recipient.title : '')
}

/** A bank account gets its name with the contact. */
export function applySavedRecipientCustomName<T extends SendRecipient>(recipient: T, text: string): T {
  const customName = text.trim()
  // A wallet is copied, not changed in place, and any other recipient comes back as the same
  // object. A blank text empties customName yet keeps the title, so the header never ends up empty
  // because of it.
  return recipient.kind === 'cryptoWallet' ? { ...recipient, customName, title: customName || recipient.title } : recipient
}
