import type { BankContact, BankContactUpdate } from '@/api'
import { isValidBic, resolveBeneficiaryFields, type AddBankRecipientDraft } from '../bank'

/** The backend tells neither the BIC nor the single names, so these begin empty, and what stays empty stays as it is. */
export type BankContactInputs = Pick<AddBankRecipientDraft, 'bicSwift' | 'stateCode' | 'accountHolderType' | 'firstName' | 'lastName' | 'companyName'> & {
  label: string
  /** Empty until one is chosen. */
  currency: string
}

export const inputsFor = ({ label, currency = '' }: BankContact): BankContactInputs => ({
  label,
  bicSwift: '',
  currency,
  stateCode: '',
  accountHolderType: 'personal',
  firstName: '',
  lastName: '',
  companyName: '',
})

export function bankContactResolver(inputs: BankContactInputs) {
  const { label, bicSwift, accountHolderType, firstName, lastName } = inputs
  const errors: Partial<Record<keyof BankContactInputs, { type: 'required' | 'invalid' }>> = {}
  if (!label.trim()) errors.label = { type: 'required' }
  if (bicSwift.trim() && !isValidBic(bicSwift)) errors.bicSwift = { type: 'invalid' }
  if (accountHolderType === 'personal' && !firstName.trim() !== !lastName.trim()) errors[firstName.trim() ? 'lastName' : 'firstName'] = { type: 'required' }
  return Object.keys(errors).length ? { values: {}, errors } : { values: inputs, errors: {} }
}

const code = (text: string) => text.replace(/\s/g, '').toUpperCase()

/** What differs from the contact. The state goes out as typed, unlike that of a new account. */
export function bankContactChanges(contact: BankContact, { label, bicSwift, currency, stateCode, companyName, ...holder }: BankContactInputs): BankContactUpdate {
  const [newLabel, bic, state] = [label.trim(), code(bicSwift), code(stateCode)]
  return {
    ...(newLabel !== contact.label && { label: newLabel }),
    ...(bic && { bic }),
    ...(currency && currency !== contact.currency && { currency }),
    ...(state && { state }),
    ...resolveBeneficiaryFields({ ...holder, fullName: companyName }),
  }
}
