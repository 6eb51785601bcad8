import { useMemo } from 'react'
import { useContactsOverview, useUserSearch } from '@/api'
import { useTranslation } from '@/i18n'
import { useDebouncedValue } from '@/ui/hooks'
import type { RecipientFilter } from '../filters'
import { contactsOverviewToSections } from '../from-contacts'
import type { SendRecipient } from '../recipient'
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
  const term = text.trim()
  const askedTerm = useDebouncedValue(term)
  const saved = useContactsOverview()
  const users = useUserSearch(askedTerm)

  const sections = useMemo(() => contactsOverviewToSections(saved.data), [saved.data])
  const contacts = useMemo(() => foundContacts(sections, text, filters), [sections, text, filters])
  const people = useMemo(() => foundPeople(users.data ?? [], contacts, sections), [users.data, contacts, sections])
  const wallet = filters.includes('cryptoWallets') ? foundWallet(text, contacts, t('send.search.sendToWallet')) : undefined

  if (!term) return { is: 'hint' }
  if (contacts.length || people.length || wallet) return { is: 'found', contacts, people, wallets: wallet ? [wallet] : [] }
  if (term !== askedTerm || users.isFetching || saved.isLoading) return { is: 'searching' }
  return users.isError ? { is: 'failed', onRetry: () => void users.refetch() } : { is: 'nothing' }
}
