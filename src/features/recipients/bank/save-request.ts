/*
 * Builds the request that stores a bank account as a contact: the payout destination, joined by
 * the label, the state and the holder's name.
 */
import type { BankContactSaveRequest } from '@/api'
import type { BankAccountRecipient } from '../recipient'
import { buildWithdrawDestination, normalizeBic } from './payout-destination'
import { resolveBeneficiaryFields, resolveRecipientState } from './payout-fields'

/** None for an account that is saved already, or that no money could reach. */
export function bankRecipientToSaveDto(recipient: BankAccountRecipient, label: string): BankContactSaveRequest | undefined {
  const destination = buildWithdrawDestination(recipient)
  if (!destination || 'contactId' in destination) return undefined
  const [bic, state] = [normalizeBic(recipient.bicSwift), resolveRecipientState(recipient)]
  // An IBAN destination has no BIC of its own, so it is added here; beside an account number paid
  // by BIC it only repeats the same value.
  return { label, ...destination, ...(bic && { bic }), ...(state && { state }), ...resolveBeneficiaryFields(recipient) }
}
