import { isProvisionalContact, type ContactsOverview } from '@/api'
import type { SendRecipient } from '../recipient'

/** What the contacts know of a recipient. They know it, too, when the answer to a save got lost. */
export function withContact<T extends SendRecipient>(recipient: T, contacts: ContactsOverview | undefined): T {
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
