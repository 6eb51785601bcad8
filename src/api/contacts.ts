/*
 * Reads the person's saved friends, wallets and bank accounts into one cached overview, and
 * changes them on the backend. Adding a friend or a bank account waits for the backend and leaves
 * the cache to the refetch. The other changes go through useChangeShownAtOnce, which writes the
 * expected overview to the cache before the request is answered and puts the earlier one back if
 * it fails. Each change, done or failed, ends by invalidating the overview, so what the backend
 * holds replaces the guess.
 */
import { useMutation, useQuery } from '@tanstack/react-query'
import { apiFetch } from './client/http'
import { WITHDRAW_QUOTE_QUERY_KEY } from './fiat'
import { lateWrite, queryClient } from './query-client'
import { filledEntries, wholeEntries } from './whole-entries'

export type FriendContact = {
  /** Of the contact, not of the user. */
  id: string
  userId: string
  /** Without "@". */
  username?: string
  firstName?: string
  lastName?: string
  avatarUrl?: string
  solanaAddress?: string
}

export type WalletContact = { id: string; label: string; solanaAddress: string; network: string }

export type BankContact = {
  id: string
  label: string
  /** Of the account number or IBAN. */
  last4: string
  /** "DE" */
  country: string
  beneficiaryName?: string
  /** "bank_sepa", "bank_swift", "bank_us", "bank_uk" */
  schema: string
  /** Upper case. */
  currency?: string
  hasBic: boolean
}

/** Whom the person has dealt with lately, saved or not. Only the saved ones have a `contactId`. */
export type RecentContacts = {
  friends: (Omit<FriendContact, 'id' | 'solanaAddress'> & { contactId?: string })[]
  wallets: { solanaAddress: string; label?: string; contactId?: string }[]
  /**
   * Here contactId is required: a bank account that was not saved has no place in this list.
   */
  banks?: (Omit<BankContact, 'id'> & { contactId: string })[]
}

export type ContactsOverview = {
  friends: FriendContact[]
  wallets: WalletContact[]
  banks?: BankContact[]
  recent: RecentContacts
}

/** The tag without "@". */
export type FriendToAdd = { userId: string } | { username: string }

export type WalletContactSaveRequest = { label: string; solanaAddress: string }

type Holder = { beneficiaryCompanyName?: string; beneficiaryFirstName?: string; beneficiaryLastName?: string }

/**
 * The BIC is optional next to an IBAN, a routing number or a sort code, and required when an
 * account number has neither of the latter two.
 */
export type BankContactSaveRequest = Holder & { label: string; bic?: string; state?: string } & (
    { destinationIban: string } | { accountNumber: string; routingNumber: string } | { accountNumber: string; sortCode: string } | { accountNumber: string; bic: string }
  )

/** Only the fields that are there change. */
export type BankContactUpdate = Holder & { label?: string; bic?: string; currency?: string; state?: string }

export const CONTACTS_QUERY_KEY = ['contacts']

type Kind = 'friends' | 'wallets' | 'banks'

const save = <T>(kind: Kind, contact: object): Promise<T> => apiFetch(`/api/v1/contacts/${kind}`, { method: 'POST', body: JSON.stringify(contact) })

/**
 * The id is encoded so that a slash in it stays within one path segment: f/1 becomes f%2F1.
 * Without an update, as for DELETE, no body is sent.
 */
const change = (kind: Kind, id: string, method: 'PATCH' | 'DELETE', update?: object): Promise<unknown> =>
  apiFetch(`/api/v1/contacts/${kind}/${encodeURIComponent(id)}`, { method, ...(update && { body: JSON.stringify(update) }) })

/** After a failure too, since what was asked may be done all the same. Nobody waits for it. */
const refreshContacts = (): void => void queryClient.invalidateQueries({ queryKey: CONTACTS_QUERY_KEY })

async function readContacts(): Promise<ContactsOverview> {
  const contacts = await apiFetch<ContactsOverview | null>('/api/v1/contacts')
  // An answer of null reads as an overview without fields. A missing list of bank accounts counts
  // as empty, while missing friends or wallets reach wholeEntries as undefined.
  const { friends, wallets, banks = [], recent } = contacts ?? ({} as Partial<ContactsOverview>)
  return {
    friends: wholeEntries('friends', friends),
    wallets: wholeEntries('wallets', wallets, 'solanaAddress'),
    banks: filledEntries('banks', wholeEntries('banks', banks, 'label', 'last4'), 'country'),
    recent: {
      friends: wholeEntries('recent friends', recent?.friends),
      wallets: wholeEntries('recent wallets', recent?.wallets, 'solanaAddress'),
      banks: filledEntries('recent banks', wholeEntries('recent banks', recent?.banks ?? [], 'label', 'last4'), 'country'),
    },
  }
}

/** Kept until sign-out: whoever pays again later finds their people at once, whatever the line. */
export const useContactsOverview = () => useQuery({ queryKey: CONTACTS_QUERY_KEY, queryFn: readContacts, gcTime: Infinity })

export const useAddFriend = () => useMutation({ mutationFn: (friend: FriendToAdd) => save<FriendContact>('friends', friend), onSettled: refreshContacts })

export const useSaveBankContact = () => useMutation({ mutationFn: (bank: BankContactSaveRequest) => save<BankContact>('banks', bank), onSettled: refreshContacts })

/** Shows the change at once, and takes it back if it fails. What the backend made of it follows in either case. */
const useChangeShownAtOnce = <Input, Answer>(
  send: (input: Input) => Promise<Answer>,
  changed: (contacts: ContactsOverview, input: Input) => ContactsOverview,
  refresh = refreshContacts,
) =>
  useMutation({
    mutationFn: send,
    onMutate: (input) => {
      // Taken before the request goes out, so that it belongs to the current sign-in: a rollback
      // that comes after the cache was cleared must not bring the old contacts back.
      const write = lateWrite()
      const before = queryClient.getQueryData<ContactsOverview>(CONTACTS_QUERY_KEY)
      // Without a cached overview nothing is shown early, since a list with just this one contact
      // would pass for the whole. `changed` has to build new objects, because `before` is the copy
      // that a rollback restores.
      if (before) write(CONTACTS_QUERY_KEY, changed(before, input))
      return () => write(CONTACTS_QUERY_KEY, before)
    },
    // The third argument is what onMutate returned, and is missing if onMutate itself threw. This
    // runs before onSettled, so the refetch has the last word.
    onError: (_error, _input, rollBack) => rollBack?.(),
    onSettled: refresh,
  })

const without = <T extends { id: string }>(contacts: T[] = [], id: string): T[] => contacts.filter((contact) => contact.id !== id)

/**
 * Entries that match are copied with the fields laid over them, and a field given as undefined is
 * cleared. The others stay the same objects.
 */
const where = <T>(list: T[] = [], isMeant: (one: T) => boolean, fields: Partial<T>): T[] => list.map((one) => (isMeant(one) ? { ...one, ...fields } : one))

/**
 * The person stays among the recent ones after the removal, just without the contactId that marks
 * them as saved.
 */
export const useRemoveFriend = () =>
  useChangeShownAtOnce(
    (id: string) => change('friends', id, 'DELETE'),
    ({ friends, recent, ...others }, id) => ({
      ...others,
      friends: without(friends, id),
      recent: { ...recent, friends: where(recent.friends, ({ contactId }) => contactId === id, { contactId: undefined }) },
    }),
  )

const PROVISIONAL = 'optimistic-'

/** A contact that is being saved has no id of its own yet: the backend would not know it. */
export const isProvisionalContact = (id?: string): boolean => id?.startsWith(PROVISIONAL) ?? false

export const useSaveWalletContact = () =>
  useChangeShownAtOnce(
    (wallet: WalletContactSaveRequest) => save<WalletContact>('wallets', wallet),
    ({ wallets, recent, ...others }, { label, solanaAddress }) => {
      // Address B gives optimistic-B, which stands until the refetch brings the backend's id.
      // Recent entries are matched by address below, because an unsaved one has no contactId to go
      // by.
      const id = PROVISIONAL + solanaAddress
      return {
        ...others,
        wallets: [...wallets, { id, network: 'solana', label, solanaAddress }],
        recent: { ...recent, wallets: where(recent.wallets, (one) => one.solanaAddress === solanaAddress, { label, contactId: id }) },
      }
    },
  )

export const useUpdateWalletContactLabel = () =>
  useChangeShownAtOnce(
    ({ contactId, label }: { contactId: string; label: string }) => change('wallets', contactId, 'PATCH', { label }),
    ({ wallets, recent, ...others }, { contactId, label }) => ({
      ...others,
      wallets: where(wallets, ({ id }) => id === contactId, { label }),
      recent: { ...recent, wallets: where(recent.wallets, (one) => one.contactId === contactId, { label }) },
    }),
  )

/**
 * In the recent list the label goes along with the contactId, so that a bare address is left, as
 * for a wallet that was not saved.
 */
export const useRemoveWalletContact = () =>
  useChangeShownAtOnce(
    (id: string) => change('wallets', id, 'DELETE'),
    ({ wallets, recent, ...others }, id) => ({
      ...others,
      wallets: without(wallets, id),
      recent: { ...recent, wallets: where(recent.wallets, ({ contactId }) => contactId === id, { contactId: undefined, label: undefined }) },
    }),
  )

/** The prices of its payouts are forgotten as well: they name the contact alone, which may take another currency now. */
const refreshPayees = (): void => {
  refreshContacts()
  // Reset rather than invalidated: the old price disappears at once instead of staying on show
  // until a new one has come.
  void queryClient.resetQueries({ queryKey: WITHDRAW_QUOTE_QUERY_KEY })
}

export const useUpdateBankContact = () =>
  useChangeShownAtOnce(
    ({ contactId, dto }: { contactId: string; dto: BankContactUpdate }) => change('banks', contactId, 'PATCH', dto),
    (contacts, { contactId, dto: { label, currency, bic } }) => {
      // Holds what a contact can show beforehand: currency EUR with a BIC and a state gives {
      // currency: 'EUR', hasBic: true }. A contact has no field for the BIC itself, and a new
      // holder's name shows after the refetch.
      const fields = { ...(label != null && { label }), ...(currency != null && { currency }), ...(bic != null && { hasBic: true }) }
      return { ...contacts, banks: where(contacts.banks, ({ id }) => id === contactId, fields) }
    },
    refreshPayees,
  )

export const useRemoveBankContact = () =>
  useChangeShownAtOnce(
    (id: string) => change('banks', id, 'DELETE'),
    (contacts, id) => ({ ...contacts, banks: without(contacts.banks, id) }),
  )
