import { useMemo } from 'react'
import { useUserSearch } from '@/api'
import { useDebouncedValue } from '@/ui/hooks'
import { filterRecipientsBySearch } from './filters'
import { userSearchResultToRecipient } from './from-contacts'

/**
 * People of the app, asked for once the typing pauses. Until the answer comes, those of the last one stay whom the new
 * text still fits: anybody else under that text could be paid by mistake.
 */
export function usePeopleSearch(text: string) {
  const term = text.trim()
  const askedTerm = useDebouncedValue(term)
  const { data, isPlaceholderData, isFetching, isError, refetch } = useUserSearch(askedTerm)
  const isAnswered = term === askedTerm && !isPlaceholderData
  const people = useMemo(() => {
    const found = (data ?? []).flatMap((user) => userSearchResultToRecipient(user) ?? [])
    return isAnswered ? found : filterRecipientsBySearch(found, term)
  }, [data, isAnswered, term])
  return { people, isSearching: term !== askedTerm || isFetching, hasFailed: isError, retry: () => void refetch() }
}
