/*
 * Converts saved contacts, recent contacts and found users into the recipients that the lists and
 * the send flow work with. Saved and recent records share the helpers for wallets and bank
 * accounts, but friends take separate paths, since a recent friend may lack what a payment needs.
 * `isPayable` detects that case, and `payableRecord` exchanges such a friend for the saved record
 * of the same user, if there is one.
 */
import type { BankContact, ContactsOverview, RecentContacts, UserSearchResult } from '@/api'
import { initialsFrom } from '@/features/movements'
import { NO_BANK_DETAILS, type BankAccountRecipient, type CryptoWalletRecipient, type FriendRecipient, type SendRecipient } from './recipient'
import { shortenAddress } from './wallet-address'

export type RecipientSections = {
  friends: SendRecipient[]
  cryptoWallets: SendRecipient[]
  bankAccounts: SendRecipient[]
  cards: SendRecipient[]
}

/** Never empty. */
export type RecentRecipientGroup = { sectionKey: Exclude<keyof RecipientSections, 'cards'>; recipients: SendRecipient[] }

type Named = { username?: string; firstName?: string; lastName?: string }

const fullNameOf = ({ firstName, lastName }: Named) => [firstName, lastName].filter(Boolean).join(' ').trim()

const usernameOf = ({ username }: Named) => username?.trim() ?? ''

/** None when nothing tells where their money would go. */
export function userSearchResultToRecipient(user: UserSearchResult): FriendRecipient | undefined {
  // A username of blanks only counts as none, since `usernameOf` trims it to an empty string.
  const [name, username, { solanaAddress }] = [fullNameOf(user), usernameOf(user), user]
  if (!username && !solanaAddress) return undefined
  const tag = username ? `@${username}` : undefined
  const shortAddress = shortenAddress(solanaAddress ?? '')
  return {
    id: user.id,
    kind: 'friend',
    title: name || tag || shortAddress,
    subtitle: tag ?? shortAddress,
    channel: 'crypto',
    initials: initialsFrom(name || username || shortAddress),
    avatarUrl: user.avatarUrl,
    tag,
    address: tag ? undefined : solanaAddress,
    userId: user.id,
  }
}

/**
 * Two ids meet here: `id` is the contact's and `userId` the person's. The converter gets the
 * person's, then the recipient's own id is replaced by one made from the contact. The result is a
 * list so that `flatMap` drops a friend who has neither tag nor address.
 */
function savedFriend({ id, userId, ...user }: ContactsOverview['friends'][number]): FriendRecipient[] {
  const friend = userSearchResultToRecipient({ ...user, id: userId })
  return friend ? [{ ...friend, id: `contact-friend-${id}`, contactId: id }] : []
}

/**
 * Keeps a friend without a username, unlike the converter above, and never sets an address, so
 * such a friend is not payable. Without a user id the key comes from the username, or from the
 * full name when the username is null: `recent-friend-Anna Lee`.
 */
function recentFriend(user: RecentContacts['friends'][number]): FriendRecipient {
  const [name, username] = [fullNameOf(user), usernameOf(user)]
  const tag = username ? `@${username}` : undefined
  return {
    id: `recent-friend-${user.userId || (user.username == null ? name : username)}`,
    kind: 'friend',
    title: name || tag || '',
    subtitle: tag ?? '',
    contactId: user.contactId,
    channel: 'crypto',
    initials: initialsFrom(name || username),
    avatarUrl: user.avatarUrl,
    tag,
    userId: user.userId,
  }
}

type KnownWallet = { solanaAddress: string; label?: string; contactId?: string }

/**
 * An empty label falls back to the shortened address in the title, while `customName` holds the
 * label as it came.
 */
function wallet(id: string, { solanaAddress, label, contactId }: KnownWallet): CryptoWalletRecipient {
  const shortAddress = shortenAddress(solanaAddress)
  return { id, kind: 'cryptoWallet', title: label || shortAddress, subtitle: shortAddress, contactId, address: solanaAddress, customName: label }
}

function bankAccount({
  contactId,
  label,
  last4,
  country,
  beneficiaryName,
  schema,
  currency,
  hasBic,
}: Omit<BankContact, 'id'> & { contactId: string }): BankAccountRecipient {
  const masked = `•••• ${last4}`
  // `NO_BANK_DETAILS` has to be spread before the known fields, or its blanks could overwrite
  // them.
  return {
    id: `contact-bank-${contactId}`,
    kind: 'bankAccount',
    title: label,
    subtitle: masked,
    contactId,
    countryCode: country,
    accountLabel: masked,
    ...NO_BANK_DETAILS,
    fullName: beneficiaryName ?? '',
    last4,
    bankSchema: schema,
    currency,
    hasBic,
  }
}

/** Everybody who is saved. */
export const contactsOverviewToSections = (contacts?: ContactsOverview | null): RecipientSections => ({
  friends: (contacts?.friends ?? []).flatMap(savedFriend),
  cryptoWallets: (contacts?.wallets ?? []).map(({ id, ...known }) => wallet(`contact-wallet-${id}`, { ...known, contactId: id })),
  bankAccounts: (contacts?.banks ?? []).map(({ id, ...bank }) => bankAccount({ ...bank, contactId: id })),
  cards: [],
})

/** Everybody dealt with lately, saved or not. */
export function contactsRecentToGroups(contacts?: ContactsOverview | null): RecentRecipientGroup[] {
  // Without an overview all three lists are empty and no group is left. `banks` has a default of
  // its own because it can be absent even when the other two are there.
  const { friends, wallets, banks = [] } = contacts?.recent ?? { friends: [], wallets: [] }
  const groups: RecentRecipientGroup[] = [
    { sectionKey: 'friends', recipients: friends.map(recentFriend) },
    { sectionKey: 'cryptoWallets', recipients: wallets.map((known) => wallet(`recent-wallet-${known.solanaAddress}`, known)) },
    { sectionKey: 'bankAccounts', recipients: banks.map(bankAccount) },
  ]
  // Keeps the promise that a group is never empty. The recipient screen relies on it when it
  // offers the recent filter by the number of groups alone.
  return groups.filter(({ recipients }) => recipients.length)
}

/** Somebody known from a movement alone has neither tag nor address. */
export const isPayable = (recipient: SendRecipient): boolean => recipient.kind !== 'friend' || Boolean(recipient.tag || recipient.address)

/** If the same person is saved with an address, that record can be paid. */
export function payableRecord(recipient: SendRecipient, { friends }: RecipientSections): SendRecipient {
  // Without a user id there is nothing to match a saved friend by, so the recipient goes back as
  // it came. The result can therefore still be unpayable.
  if (recipient.kind !== 'friend' || isPayable(recipient) || !recipient.userId) return recipient
  return friends.find((friend) => friend.kind === 'friend' && friend.userId === recipient.userId) ?? recipient
}
