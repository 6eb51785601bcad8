/*
 * Checks a draft of the bank form and returns either the untouched draft or an error for each
 * field at fault. Which fields are judged comes from accountFields and holderFields, so text left
 * in a field that the country does not ask for cannot block the form. Each of these must be filled
 * in, and PROBLEMS adds a rule on its form where there is one.
 */
import { ibanCountryMismatch, isValidBic, isValidIban } from './account-codes'
import { bankDetailsKind } from './countries'
import { accountFields, holderFields, type AddBankRecipientDraft } from './draft'

export type BankFieldError = { type: 'required' | 'invalid' | 'countryMismatch' }

type Problem = BankFieldError['type'] | false

/**
 * Called only with trimmed text that is not empty. A field without an entry, such as the routing
 * number, just has to be filled in.
 */
const PROBLEMS: { [Field in keyof AddBankRecipientDraft]?: (text: string, draft: AddBankRecipientDraft) => Problem } = {
  // The IBAN is asked for only once a country is chosen, hence the assertion. Form comes before
  // country: a correct Greek IBAN under DE is a mismatch, a mistyped one is invalid.
  iban: (iban, { countryCode }) => (!isValidIban(iban) && 'invalid') || (ibanCountryMismatch(iban, countryCode!) && 'countryMismatch'),
  bicSwift: (bic) => !isValidBic(bic) && 'invalid',
  accountNumber: (number, { countryCode }) => bankDetailsKind(countryCode) === 'uk' && !/^\d{8}$/.test(number) && 'invalid',
  // "--" is not blank to the caller's trim, but holds no digit, so it counts as missing.
  sortCode: (code) => (/^[\s-]*$/.test(code) && 'required') || (!/^\d{6}$/.test(code.replace(/[\s-]/g, '')) && 'invalid'),
  // The country prefix is optional: "ny", "34" and "CA-ON" pass, while "CAL-1" fails, having three
  // letters before the hyphen.
  stateCode: (code) => !/^([A-Z]{2}-)?[A-Z\d]{1,3}$/i.test(code.replace(/\s/g, '')) && 'invalid',
}

/** Judges the fields that the country, the method and the holder ask for, and the e-mail. */
export function addBankRecipientResolver(draft: AddBankRecipientDraft) {
  const errors: Partial<Record<keyof AddBankRecipientDraft, BankFieldError>> = {}
  for (const field of [...accountFields(draft), ...holderFields(draft)]) {
    const text = draft[field].trim()
    const type = text ? PROBLEMS[field]?.(text, draft) : 'required'
    if (type) errors[field] = { type }
  }
  // Without a country accountFields is empty, so only this and the holder's name can be reported
  // as missing.
  if (!draft.countryCode) errors.countryCode = { type: 'required' }
  const email = draft.email.trim()
  if (email && !/^\S+@\S+\.\S+$/.test(email)) errors.email = { type: 'invalid' }
  return Object.keys(errors).length ? { values: {}, errors } : { values: draft, errors: {} }
}
