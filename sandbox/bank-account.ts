/*
 * Turns the fields somebody typed for a bank account into a country, a payment schema and, where
 * it is known, a currency. readBankAccount picks the kind by which fields are filled and refuses
 * malformed ones with a 422. The small helpers below it compare accounts and name their holders.
 */
import { Refusal, type Json } from './area'

/** An account as somebody writes it down. */
export type BankAccount = { iban?: string; accountNumber?: string; routingNumber?: string; sortCode?: string; bic?: string; state?: string }

export type KnownAccount = { country: string; schema: string; currency?: string; account: BankAccount }

const SEPA = 'AD AT BE BG CH CY CZ DE DK EE ES FI FR GB GI GR HR HU IE IS IT LI LT LU LV MC MT NL NO PL PT RO SE SI SK SM VA'.split(' ')

function isIban(iban: string): boolean {
  if (!/^[A-Z]{2}\d{2}[A-Z0-9]{11,30}$/.test(iban)) return false
  // Moves the first four characters to the end and writes letters as numbers, A as 10 up to Z as
  // 35. The remainder by 97 must be 1; BigInt is needed because the number is too long for exact
  // arithmetic otherwise.
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) => String(letter.charCodeAt(0) - 55))
  return BigInt(digits) % 97n === 1n
}

export function readBic(bic: Json): string {
  // Eight or eleven characters in capitals. A missing BIC is tested as the text "undefined" and
  // fails too.
  if (!/^[A-Z]{6}[A-Z0-9]{2}([A-Z0-9]{3})?$/.test(bic)) throw new Refusal(422, 'That BIC is not valid.')
  return bic
}

/** What is known of an account by the way it is written. */
export function readBankAccount(written: Json): KnownAccount {
  // The first filled field decides: IBAN, then routing number, then sort code. A BIC that is given
  // gets checked in each case.
  const { destinationIban, accountNumber, routingNumber, sortCode, bic, state } = written
  const more = { bic: bic && readBic(bic), state: state ?? undefined }
  if (destinationIban) {
    if (!isIban(destinationIban)) throw new Refusal(422, 'That IBAN is not valid.')
    const country = destinationIban.slice(0, 2)
    const place = SEPA.includes(country) ? { schema: 'bank_sepa', currency: 'EUR' } : { schema: 'bank_swift' }
    return { country, ...place, account: { iban: destinationIban, ...more } }
  }
  if (!/^[A-Z0-9]{4,34}$/i.test(accountNumber ?? '')) throw new Refusal(422, 'That account number is not valid.')
  if (routingNumber) {
    if (!/^\d{9}$/.test(routingNumber)) throw new Refusal(422, 'That routing number is not valid.')
    return { country: 'US', schema: 'bank_us', currency: 'USD', account: { accountNumber, routingNumber, ...more } }
  }
  if (sortCode) {
    if (!/^\d{6}$/.test(sortCode)) throw new Refusal(422, 'That sort code is not valid.')
    return { country: 'GB', schema: 'bank_uk', currency: 'GBP', account: { accountNumber, sortCode, ...more } }
  }
  // Without the other numbers the BIC is required, as its fifth and sixth letters give the
  // country: SANDTRISXXX gives TR. The currency stays open.
  return { country: readBic(bic).slice(4, 6), schema: 'bank_swift', account: { accountNumber, ...more } }
}

export const numberOf = ({ iban, accountNumber }: BankAccount): string => iban ?? accountNumber!

/** Two people may have the same number at different banks. */
export const isSameAccount = (a: BankAccount, b: BankAccount): boolean =>
  numberOf(a) === numberOf(b) && (a.routingNumber ?? a.sortCode) === (b.routingNumber ?? b.sortCode)

export const holderOf = ({ beneficiaryFirstName, beneficiaryLastName, beneficiaryCompanyName }: Json): string | undefined =>
  beneficiaryCompanyName || [beneficiaryFirstName, beneficiaryLastName].filter(Boolean).join(' ') || undefined
