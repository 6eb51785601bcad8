import { ApiError, isProvisionalContact, type BankContact, type ContactsOverview } from '@/api'
import type { BankAccountRecipient, SendRecipient } from '../recipient'

/** What the contacts know of a recipient. They know it, too, when the answer to a save got lost. */
export function withContact<T extends SendRecipient>(recipient: T, contacts: ContactsOverview | undefined): T {
  if (recipient.kind === 'bankAccount') {
    // It is renamed on a page of its own.
    const bank = contacts?.banks?.find(({ id }) => id === recipient.contactId)
    return bank ? { ...recipient, title: bank.label, fullName: bank.beneficiaryName ?? recipient.fullName } : recipient
  }
  if (recipient.contactId && !isProvisionalContact(recipient.contactId)) return recipient
  if (recipient.kind === 'friend' && recipient.userId) {
    const friend = contacts?.friends.find(({ userId }) => userId === recipient.userId)
    return friend ? { ...recipient, contactId: friend.id } : recipient
  }
  if (recipient.kind === 'cryptoWallet') {
    const wallet = contacts?.wallets.find(({ solanaAddress }) => solanaAddress === recipient.address)
    return wallet ? { ...recipient, contactId: wallet.id, customName: wallet.label, title: wallet.label } : recipient
  }
  return recipient
}

/** Whether there is enough to save. */
export const isSavable = (recipient: SendRecipient): boolean =>
  !recipient.contactId && recipient.kind !== 'card' && (recipient.kind !== 'friend' || Boolean(recipient.userId || recipient.tag))

/** A bank account that was never saved can go as well: from the send that it was entered for. */
export const isDeletable = ({ kind, contactId }: SendRecipient): boolean => kind === 'bankAccount' || (kind !== 'card' && Boolean(contactId))

/**
 * The contact behind a bank account whose saving failed: it was saved before, or only the answer got lost. Contacts show no
 * more than the last digits, and money will go to this one, so it has to be the only one that it can be.
 */
export function savedAnyway(
  { countryCode, accountLabel }: BankAccountRecipient,
  failure: unknown,
  before: ContactsOverview | undefined,
  now: ContactsOverview | undefined,
): BankContact | undefined {
  const last4 = accountLabel.replace(/\s/g, '').slice(-4)
  const wasSaved = failure instanceof ApiError && failure.status === 409
  const isNew = ({ id }: BankContact) => before !== undefined && !before.banks?.some((bank) => bank.id === id)
  const [found, another] = now?.banks?.filter((bank) => bank.country === countryCode && bank.last4 === last4 && (wasSaved || isNew(bank))) ?? []
  return another ? undefined : found
}
