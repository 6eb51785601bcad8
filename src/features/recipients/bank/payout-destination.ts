/*
 * Picks the one destination that a payout request carries, or undefined if the details are
 * incomplete. Only the first match counts, so the order of the checks decides which details are
 * used when several are filled in.
 */
import type { WithdrawDestination } from '@/api'
import type { SendRecipient } from '../recipient'

const joined = (text: string) => text.replace(/\s/g, '')

export const normalizeBic = (text: string): string | undefined => joined(text).toUpperCase() || undefined

/** Where a payout to this recipient goes: to the first complete set of details. */
export function buildWithdrawDestination(recipient: SendRecipient): WithdrawDestination | undefined {
  if (recipient.kind !== 'bankAccount') return undefined
  const { contactId } = recipient
  // For a saved account the contact is enough, whatever details stand beside it.
  if (contactId) return { contactId }

  const destinationIban = joined(recipient.iban).toUpperCase()
  if (destinationIban) return { destinationIban }

  const accountNumber = joined(recipient.accountNumber)
  const routingNumber = joined(recipient.achRoutingNumber)
  // "12-34 56" becomes "123456", and hyphens alone become empty and count as no sort code.
  const sortCode = joined(recipient.sortCode).replaceAll('-', '')
  const bic = normalizeBic(recipient.bicSwift)
  if (!accountNumber) return undefined
  if (routingNumber) return { accountNumber, routingNumber }
  if (sortCode) return { accountNumber, sortCode }
  return bic ? { accountNumber, bic } : undefined
}
