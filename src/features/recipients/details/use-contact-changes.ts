/*
 * Turns saving, naming and removing a recipient's contact into API mutations and reports the
 * outcome through `onRecipientChange`. Saves and names pass through `settle`, which keeps the
 * recipient's id marked as busy until the request ends. Removals are sent off without waiting and
 * report nothing to the host from here. A wallet's name is shown before the answer and put back
 * after a refusal, while friends and bank accounts change only once there is a saved record.
 */
import { useState } from 'react'
import {
  isProvisionalContact,
  useAddFriend,
  useContactsOverview,
  useRemoveBankContact,
  useRemoveFriend,
  useRemoveWalletContact,
  useSaveBankContact,
  useSaveWalletContact,
  useUpdateWalletContactLabel,
} from '@/api'
import { applySavedRecipientCustomName, bankRecipientToSaveDto } from '../bank'
import type { BankAccountRecipient, CryptoWalletRecipient, FriendRecipient, SendRecipient } from '../recipient'
import { savedAnyway } from './saved-record'

/**
 * Saves, renames and removes the contact behind a recipient. Each change goes to the host, whenever its answer comes,
 * and a refused one goes back without a word.
 */
export function useContactChanges(recipient: SendRecipient, onRecipientChange: (recipient: SendRecipient) => void) {
  const { mutateAsync: addFriend } = useAddFriend()
  const { mutateAsync: saveWallet } = useSaveWalletContact()
  const { mutateAsync: labelWallet } = useUpdateWalletContactLabel()
  const { mutateAsync: saveBank } = useSaveBankContact()
  const { mutate: removeFriend } = useRemoveFriend()
  const { mutate: removeWallet } = useRemoveWalletContact()
  const { mutate: removeBank } = useRemoveBankContact()
  const { data: contacts, refetch: readContacts } = useContactsOverview()
  const [savingId, setSavingId] = useState<string>()

  /** One change at a time: a second one would start from what the first has not settled yet. */
  async function settle(saved: Promise<SendRecipient>): Promise<void> {
    // An id rather than a flag, so that `isBusy` speaks of the recipient on show: when the host
    // moves from A to B during A's save, B is not busy.
    setSavingId(recipient.id)
    // The empty second handler swallows a refusal, so the id is still cleared below.
    await saved.then(onRecipientChange, () => {})
    // Clears its own mark only. If B's save began before A's ended, the id is B's by now and has
    // to stay.
    setSavingId((id) => (id === recipient.id ? undefined : id))
  }

  const saveFriend = (friend: FriendRecipient) => {
    const { userId, tag = '' } = friend
    return settle(addFriend(userId ? { userId } : { username: tag.replace(/^@/, '') }).then(({ id }) => ({ ...friend, contactId: id })))
  }

  const nameWallet = (wallet: CryptoWalletRecipient, name: string) => {
    const { contactId, address } = wallet
    const named = applySavedRecipientCustomName(wallet, name)
    const label = name.trim()
    onRecipientChange(named)
    const saved = contactId ? labelWallet({ contactId, label }).then(() => contactId) : saveWallet({ label, solanaAddress: address }).then(({ id }) => id)
    // Both outcomes resolve, so the host hears of a refusal too: it gets the untouched `wallet`,
    // which undoes the name shown above.
    return settle(
      saved.then(
        (id) => ({ ...named, contactId: id }),
        () => wallet,
      ),
    )
  }

  const nameBankAccount = (account: BankAccountRecipient, name: string) => {
    const request = bankRecipientToSaveDto(account, name.trim())
    if (!request) return
    // A failed request may still have left a record behind. The contacts are read again, joining a
    // read already under way, and a match counts as success; otherwise the first failure is passed
    // on and `settle` drops it.
    const findSaved = async (failure: unknown) => {
      const { data: now } = await readContacts({ cancelRefetch: false })
      return savedAnyway(account, failure, contacts, now) ?? Promise.reject(failure)
    }
    return settle(
      saveBank(request)
        .catch(findSaved)
        .then(({ id, label, last4, schema, currency, hasBic }) => ({
          ...account,
          contactId: id,
          title: label,
          last4,
          bankSchema: schema,
          currency,
          hasBic,
        })),
    )
  }

  return {
    isBusy: savingId === recipient.id || isProvisionalContact(recipient.contactId),
    saveFriend: () => void (recipient.kind === 'friend' && saveFriend(recipient)),
    /** A recipient without a contact becomes one by its name. */
    giveName(name: string) {
      if (recipient.kind === 'cryptoWallet') void nameWallet(recipient, name)
      if (recipient.kind === 'bankAccount') void nameBankAccount(recipient, name)
    },
    remove() {
      const { kind, contactId } = recipient
      // Only a saved recipient has something to remove.
      if (!contactId) return
      if (kind === 'friend') removeFriend(contactId)
      if (kind === 'cryptoWallet') removeWallet(contactId)
      if (kind === 'bankAccount') removeBank(contactId)
    },
  }
}
