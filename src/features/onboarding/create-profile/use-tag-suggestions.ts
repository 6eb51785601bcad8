import { useQueries } from '@tanstack/react-query'
import { usernameCheck } from '@/api'
import { useDebouncedValue } from '@/ui/hooks'
import { buildTagCandidates } from './tag-candidates'

const MAX_SUGGESTIONS = 3
const NAME_PAUSE_MS = 400
const FRESH_MS = 60000

/** Free tags that would suit the person. The list grows with the answers. */
export function useTagSuggestions(tag: string, firstName: string, lastName: string, enabled: boolean): string[] {
  const settledTag = useDebouncedValue(tag)
  const first = useDebouncedValue(firstName, NAME_PAUSE_MS)
  const last = useDebouncedValue(lastName, NAME_PAUSE_MS)
  const candidates = enabled ? buildTagCandidates(tag && settledTag, first, last) : []
  const answers = useQueries({
    // The tag field's own check, so that a tapped suggestion is known to be free already.
    queries: candidates.map((candidate) => ({ ...usernameCheck(candidate), staleTime: FRESH_MS, retry: 1 })),
  })
  return candidates.filter((_, place) => answers[place]?.data === true).slice(0, MAX_SUGGESTIONS)
}
