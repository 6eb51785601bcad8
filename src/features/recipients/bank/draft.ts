import { NO_BANK_DETAILS, type BankAccountRecipient } from '../recipient'
import { bankDetailsKind, isSepaCountry, needsStateCode } from './countries'

type AccountField = 'accountNumber' | 'achRoutingNumber' | 'sortCode' | 'bicSwift' | 'iban'

type HolderField = 'firstName' | 'lastName' | 'companyName'

/** What the bank form holds, every text as typed. */
export type AddBankRecipientDraft = Pick<BankAccountRecipient, 'transferMethod' | 'accountHolderType'> &
  Record<AccountField | HolderField | 'stateCode' | 'email', string> & {
    countryCode: string | null
  }

export const createEmptyAddBankRecipientDraft = (): AddBankRecipientDraft => ({
  countryCode: null,
  ...NO_BANK_DETAILS,
  companyName: '',
})

/** What the bank must know about the account, in the order in which it is asked for. */
export function accountFields({ countryCode, transferMethod }: Pick<AddBankRecipientDraft, 'countryCode' | 'transferMethod'>): (AccountField | 'stateCode')[] {
  if (!countryCode) return []
  const isSepa = isSepaCountry(countryCode)
  const state = needsStateCode(countryCode, isSepa) ? (['stateCode'] as const) : []
  switch (bankDetailsKind(countryCode)) {
    case 'iban':
      return isSepa ? ['iban'] : ['iban', 'bicSwift', ...state]
    case 'uk':
      return ['accountNumber', 'sortCode']
    default:
      return ['accountNumber', transferMethod === 'ach' ? 'achRoutingNumber' : 'bicSwift', ...state]
  }
}

export const holderFields = ({ accountHolderType }: Pick<AddBankRecipientDraft, 'accountHolderType'>): HolderField[] =>
  accountHolderType === 'company' ? ['companyName'] : ['firstName', 'lastName']

export const draftUsesIban = ({ countryCode }: AddBankRecipientDraft): boolean => bankDetailsKind(countryCode) === 'iban'

/** None for a SEPA country, the United Kingdom among them, whatever was typed for another one. */
export const resolveDraftBic = ({ countryCode, bicSwift }: AddBankRecipientDraft): string => (countryCode && isSepaCountry(countryCode) ? '' : bicSwift)

export function draftDisplayName(draft: AddBankRecipientDraft): string {
  const names = holderFields(draft).map((field) => draft[field].trim())
  return names.filter(Boolean).join(' ')
}
