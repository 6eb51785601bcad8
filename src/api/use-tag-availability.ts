import { queryOptions, useQuery } from '@tanstack/react-query'
import { lostAfter } from '@/platform/http'
import { checkUsernameAvailable, usernameCheckQueryKey } from './users'
import { useDebouncedValue } from '@/ui/hooks/debounced-value'
import { MIN_TAG_LENGTH, type TagAvailability } from '@/ui/tag/tag-rules'

/** "Continue" waits for the check. */
const LONGEST_CHECK_MS = 5000

/** One check for the field and for the suggestions: what is suggested may be typed while its check is still under way. */
export const usernameCheck = (tag: string) =>
  queryOptions({ queryKey: usernameCheckQueryKey(tag), queryFn: () => lostAfter(LONGEST_CHECK_MS, checkUsernameAvailable(tag)) })

const plain = (tag = '') => tag.trim().toLowerCase()

/** Whether the typed tag is free. The person's own tag is, and so is one whose check failed: the claim decides. */
export function useUlveraTagAvailability(tag: string, currentTag?: string): TagAvailability {
  const typed = plain(tag)
  const isOwn = typed !== '' && typed === plain(currentTag)
  const settled = useDebouncedValue(typed)
  const {
    data: isFree,
    isFetching,
    isFetched,
  } = useQuery({
    ...usernameCheck(settled),
    enabled: settled === typed && typed.length >= MIN_TAG_LENGTH && !isOwn,
    refetchInterval: false,
  })

  if (typed.length < MIN_TAG_LENGTH) return 'idle'
  if (isOwn) return 'available'
  if (settled !== typed) return 'checking'
  // One that has failed may be under way again, since the line has returned.
  if (isFree === undefined) return isFetched ? 'available' : 'checking'
  if (isFetching) return 'checking'
  return isFree ? 'available' : 'unavailable'
}
