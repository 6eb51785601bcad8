/*
 * Merges saved contacts, the people search and a typed address into one state for the search page.
 */
import { useMemo } from 'react'
import { useContactsOverview } from '@/api'
import { useTranslation } from '@/i18n'
import type { RecipientFilter } from '../filters'
import { contactsOverviewToSections } from '../from-contacts'
import type { SendRecipient } from '../recipient'
import { usePeopleSearch } from '../use-people-search'
import { foundContacts, foundPeople, foundWallet } from './found'

export type RecipientSearch =
  | { is: 'hint' }
  | { is: 'found'; contacts: SendRecipient[]; people: SendRecipient[]; wallets: SendRecipient[] }
  | { is: 'searching' }
  | { is: 'failed'; onRetry: () => void }
  | { is: 'nothing' }

/** Contacts and addresses follow each letter, the people of the app come once the typing pauses. */
export function useRecipientSearch(text: string, filters: readonly RecipientFilter[]): RecipientSearch {
  const { t } = useTranslation()
  const saved = useContactsOverview()
  const search = usePeopleSearch(text)

  // The memos form a chain, sections to contacts to people, so a new filters array on each render
  // would recompute the last two.
  const sections = useMemo(() => contactsOverviewToSections(saved.data), [saved.data])
  const contacts = useMemo(() => foundContacts(sections, text, filters), [sections, text, filters])
  const people = useMemo(() => foundPeople(search.people, contacts, sections), [search.people, contacts, sections])
  const wallet = filters.includes('cryptoWallets') ? foundWallet(text, contacts, t('send.search.sendToWallet')) : undefined

  // The order of these checks matters. Blank text comes first, and anything found wins over a
  // search that is still running or has failed.
  if (!text.trim()) return { is: 'hint' }
  if (contacts.length || people.length || wallet) return { is: 'found', contacts, people, wallets: wallet ? [wallet] : [] }
  // Contacts that are still loading count as searching, otherwise 'nothing' could show before they
  // arrive.
  if (search.isSearching || saved.isLoading) return { is: 'searching' }
  return search.hasFailed ? { is: 'failed', onRetry: search.retry } : { is: 'nothing' }
}
