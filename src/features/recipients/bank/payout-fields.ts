import type { BankAccountRecipient } from '../recipient'
import { isSepaCountry, needsStateCode } from './countries'

/** The state as requests carry it, such as "US-CA". None where the country needs none, whatever was typed for another one. */
export function resolveRecipientState({ countryCode, stateCode }: Pick<BankAccountRecipient, 'countryCode' | 'stateCode'>): string | undefined {
  const state = stateCode.replace(/\s/g, '').toUpperCase()
  if (!state || !needsStateCode(countryCode, isSepaCountry(countryCode))) return undefined
  return state.startsWith(`${countryCode}-`) ? state : `${countryCode}-${state}`
}

type BeneficiaryFields = { beneficiaryFirstName?: string; beneficiaryLastName?: string; beneficiaryCompanyName?: string }

/** Whose account it is. Half a name is none. */
export function resolveBeneficiaryFields(recipient: Pick<BankAccountRecipient, 'accountHolderType' | 'firstName' | 'lastName' | 'fullName'>): BeneficiaryFields {
  const [first, last, full] = [recipient.firstName.trim(), recipient.lastName.trim(), recipient.fullName.trim()]
  if (recipient.accountHolderType === 'company') return full ? { beneficiaryCompanyName: full } : {}
  return first && last ? { beneficiaryFirstName: first, beneficiaryLastName: last } : {}
}
