/*
 * Converts between the draft of the bank form and the recipient that the rest of the sending flow
 * uses. A draft becomes a new recipient or is laid over an existing one, both through detailsOf,
 * and a recipient can be turned back into a draft for editing. The codes and numbers of the
 * account stay as typed; they are normalized only when a request is built.
 */
import type { BankAccountRecipient } from '../recipient'
import { draftDisplayName, draftUsesIban, resolveDraftBic, type AddBankRecipientDraft } from './draft'

/** Everything that a draft says. The BIC of another country stays behind. */
function detailsOf(draft: AddBankRecipientDraft) {
  const { transferMethod, accountHolderType, accountNumber, achRoutingNumber, sortCode, iban, stateCode, firstName, lastName, email } = draft
  const isPersonal = accountHolderType === 'personal'
  const name = draftDisplayName(draft)
  // Each detail is listed even when empty, so that applyDraftToBankRecipient clears what an
  // earlier country or holder left behind.
  return {
    title: name,
    subtitle: draftUsesIban(draft) ? 'IBAN' : 'Account Number',
    accountLabel: iban.trim() || accountNumber.trim(),
    transferMethod,
    accountHolderType,
    accountNumber,
    achRoutingNumber,
    sortCode,
    bicSwift: resolveDraftBic(draft),
    iban,
    stateCode: stateCode.trim(),
    firstName: isPersonal ? firstName.trim() : '',
    lastName: isPersonal ? lastName.trim() : '',
    fullName: name,
    email: email.trim(),
  }
}

/** An account to pay once, unless it is saved later. */
export const draftToRecipientFromAddBank = (draft: AddBankRecipientDraft): BankAccountRecipient => ({
  id: `bank-new-${Date.now()}`,
  kind: 'bankAccount',
  countryCode: draft.countryCode ?? 'US',
  ...detailsOf(draft),
})

/** A company's name lives on as the full name. */
export function bankRecipientToDraft(recipient: BankAccountRecipient): AddBankRecipientDraft {
  const { countryCode, transferMethod, accountHolderType, accountNumber, achRoutingNumber, sortCode, bicSwift, iban, stateCode, firstName, lastName, email } = recipient
  // A person's full name is not carried over, since the draft builds it anew from the first and
  // last names.
  const companyName = accountHolderType === 'company' ? recipient.fullName : ''
  return { countryCode, transferMethod, accountHolderType, accountNumber, achRoutingNumber, sortCode, bicSwift, iban, stateCode, firstName, lastName, companyName, email }
}

/**
 * The draft's details come last and win, while the id, a contact id and whatever else the draft
 * does not know stay. Without a country in the draft the old one is kept.
 */
export const applyDraftToBankRecipient = (recipient: BankAccountRecipient, draft: AddBankRecipientDraft): BankAccountRecipient => ({
  ...recipient,
  countryCode: draft.countryCode ?? recipient.countryCode,
  ...detailsOf(draft),
})
