export { isValidBic, isValidIban, MIN_IBAN_LENGTH, normalizeIban } from './account-codes'
export { bankDetailsKind, isIbanCountry, isSepaCountry, needsStateCode } from './countries'
export type { BankDetailsKind } from './countries'
export { accountFields, createEmptyAddBankRecipientDraft, draftDisplayName, holderFields } from './draft'
export type { AddBankRecipientDraft } from './draft'
export { addBankRecipientResolver } from './draft-errors'
export { applyDraftToBankRecipient, bankRecipientToDraft, draftToRecipientFromAddBank } from './one-off-recipient'
export { buildWithdrawDestination, normalizeBic } from './payout-destination'
export { resolveBeneficiaryFields, resolveRecipientState } from './payout-fields'
export { bankRecipientToSaveDto } from './save-request'
export {
  applySavedRecipientCustomName,
  bankDetailLabels,
  getBankAccountHeaderTitle,
  getBankCountryLabel,
  getBankDetailRows,
  getBankReviewDetailRows,
  getSavedRecipientHeaderSubtitle,
  getSavedRecipientHeaderTitle,
  getSavedRecipientHeaderTitle as getSavedRecipientDrawerTitle,
  getSavedRecipientRenameValue,
  isSavedRecipient,
} from './shown-details'
export type { BankDetailLabels, BankDetailRow } from './shown-details'
