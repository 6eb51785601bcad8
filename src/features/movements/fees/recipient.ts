/*
 * Tells where a recipient's account is and lists it for the printed receipt. The country is worked
 * out first, since its line precedes IBAN and account number.
 */
import type { FiatReceipt } from '@/api'
import type { TranslateFn } from '@/i18n'
import { getCountryName } from '@/i18n/phone'

/** One line of a details sheet or a receipt. */
export type ReceiptRow = {
  label: string
  value: string
  /** Where the value is a country's name. */
  countryCode?: string
}

type Recipient = FiatReceipt['recipient'] | null

/**
 * A country alone is not enough, and an empty IBAN or account number counts as none.
 */
export const hasRecipientDetails = (recipient: Recipient): boolean => Boolean(recipient?.iban || recipient?.accountNumber)

/**
 * Last resort for accounts that carry no usable country themselves; a schema without an entry
 * gives undefined.
 */
const COUNTRY_OF_SCHEMA: Record<string, string> = { bank_us: 'US', bank_uk: 'GB' }

export function recipientCountry(recipient: Recipient, schema: string | undefined): string | undefined {
  // An IBAN begins with the code of its country. Upper case comes before the test, so "de" is
  // accepted as "DE".
  const told = [recipient?.country, recipient?.iban?.slice(0, 2)].map((code) => code?.toUpperCase())
  // A written-out name such as "France" fails the two-letter pattern and makes way for the next
  // candidate.
  return told.find((code) => code && /^[A-Z]{2}$/.test(code)) ?? COUNTRY_OF_SCHEMA[schema ?? '']
}

export function recipientDetailRows(recipient: Recipient, schema: string | undefined, t: TranslateFn, language: string): ReceiptRow[] {
  const countryCode = recipientCountry(recipient, schema)
  const country = countryCode && { label: t('activity.details.country'), value: getCountryName(countryCode, language), countryCode }
  const iban = recipient?.iban && { label: t('activity.details.iban'), value: recipient.iban }
  const account = recipient?.accountNumber && { label: t('activity.details.accountNumber'), value: recipient.accountNumber }
  return [country, iban, account].filter((row) => typeof row === 'object')
}
