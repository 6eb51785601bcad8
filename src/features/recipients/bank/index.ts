export { bankDetailsKind, isIbanCountry, isSepaCountry, needsStateCode } from './countries'
export type { BankDetailsKind } from './countries'
export { resolveBeneficiaryFields, resolveRecipientState } from './payout-fields'
