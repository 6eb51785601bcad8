/*
 * Builds candidate tags without asking whether they are free. The inputs are first cleaned as tag
 * input, then one of two builders runs, and its output is cut, deduplicated and filtered.
 */
import { MIN_TAG_LENGTH, sanitizeUlveraTagInput, ULVERA_TAG_MAX_LENGTH } from '@/ui/tag'

const withoutTrailingMarks = (tag: string) => tag.replace(/_+$/, '')

/** Tags that would suit a person, best first: what they have typed with something after it, else made from their names. */
export function buildTagCandidates(tag: string, firstName: string, lastName: string): string[] {
  const [typed, first, last] = [tag, firstName, lastName].map((text) => sanitizeUlveraTagInput(text)) as [string, string, string]
  if (typed && typed.length < MIN_TAG_LENGTH) return []
  const candidates = typed ? longerTags(typed, first, last) : tagsFromNames(first, last)
  // Marks are stripped after the cut: 'abcdefghijklmn' with '_doe' is cut to 'abcdefghijklmn_',
  // becomes the typed tag again and is dropped.
  return [...new Set(candidates.map((candidate) => withoutTrailingMarks(candidate.slice(0, ULVERA_TAG_MAX_LENGTH))))].filter(
    (candidate) => candidate.length >= MIN_TAG_LENGTH && candidate !== typed,
  )
}

function longerTags(tag: string, first: string, last: string): string[] {
  if (tag.length === ULVERA_TAG_MAX_LENGTH) return []
  // Without a first name the fourth ending equals the first and falls out as a repeat.
  const endings = last ? [last.charAt(0), last, `_${last}`, first.charAt(0) + last.charAt(0), '1'] : ['1', '2', '3']
  return endings.map((ending) => tag + ending)
}

function tagsFromNames(first: string, last: string): string[] {
  const name = first || last
  // With both names empty this gives '', '1' and '2', all too short for the caller's filter.
  if (!first || !last) return [name, `${name}1`, `${name}2`]
  const [f, l] = [first.charAt(0), last.charAt(0)]
  return [first, first + l, f + last, `${first}_${l}`, `${f}_${last}`, `${first}_${last}`]
}
