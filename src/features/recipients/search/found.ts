/*
 * Computes the three groups of a search result from plain arguments, without state or requests.
 * Contacts have to be found first, because the people and the wallet are then checked against them
 * to avoid showing anyone twice.
 */
import { filterRecipientsBySearch, type RecipientFilter } from '../filters'
import type { RecipientSections } from '../from-contacts'
import type { CryptoWalletRecipient, FriendRecipient, SendRecipient } from '../recipient'
import { cryptoWalletRecipientFromAddress, isValidCryptoWalletAddress } from '../wallet-address'

/**
 * Fixes the order in which kinds enter the filter, whatever the order of the caller's filters.
 */
const KINDS = ['friends', 'cryptoWallets', 'bankAccounts'] as const

export const foundContacts = (sections: RecipientSections, text: string, filters: readonly RecipientFilter[]): SendRecipient[] =>
  filterRecipientsBySearch(
    KINDS.flatMap((kind) => (filters.includes(kind) ? sections[kind] : [])),
    text,
  )

const userIdOf = (recipient: SendRecipient) => (recipient.kind === 'friend' ? recipient.userId : undefined)

/** Whoever stands among the found contacts stands there alone. Other saved friends are people whom only the backend recognises. */
export function foundPeople(people: readonly FriendRecipient[], contacts: readonly SendRecipient[], { friends }: RecipientSections): FriendRecipient[] {
  const shown = new Set(contacts.map(userIdOf))
  // A person u1 whose saved friend is f1 gets contactId 'f1'; without a saved friend it becomes
  // undefined.
  return people
    .filter(({ userId }) => !shown.has(userId))
    .map((person) => ({ ...person, contactId: friends.find((friend) => userIdOf(friend) === person.userId)?.contactId }))
}

/** Money can go to any address, saved or not. */
export function foundWallet(text: string, contacts: readonly SendRecipient[], title: string): CryptoWalletRecipient | undefined {
  if (!isValidCryptoWalletAddress(text)) return undefined
  // Built before the comparison because this trims the text, and an untrimmed address would miss
  // its saved twin.
  const wallet = cryptoWalletRecipientFromAddress(text, title)
  return contacts.some((contact) => contact.kind === 'cryptoWallet' && contact.address === wallet.address) ? undefined : wallet
}
