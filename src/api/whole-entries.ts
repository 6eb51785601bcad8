import { reportMessage } from '@/platform/crash-reports'

type Name<T> = Extract<keyof T, string>

/** Of the fields that hold a text. */
type TextName<T> = { [Field in Name<T>]: '' extends T[Field] ? Field : never }[Name<T>]

const told = new Set<string>()

/** Crash reports hear of each missing field once, not with every poll, and never of a value. */
function tell(list: string, missing: string[]): void {
  const news = [...new Set(missing)].filter((field) => !told.has(`${list} ${field}`))
  if (!news.length) return
  for (const field of news) told.add(`${list} ${field}`)
  reportMessage(`Incomplete entries among the ${list}: ${news.join(', ')}`, { level: 'warning', fingerprint: ['incomplete', list, ...news] })
}

/** Each entry with what it lacks. What is no list tells nothing: the read has failed, and is tried again. */
function checked<T extends object, Field extends Name<T>>(list: string, answer: readonly T[] | undefined, needed: readonly Field[]) {
  if (!Array.isArray(answer)) throw new Error(`The answer has no list of ${list}`)
  const entries = (answer as readonly T[]).map((entry) => ({ entry, missing: needed.filter((field) => entry[field] === undefined) }))
  tell(
    list,
    entries.flatMap(({ missing }) => missing),
  )
  return entries
}

/** The entries that have all that the app cannot do without. */
export const wholeEntries = <T extends object>(list: string, answer: readonly T[] | undefined, ...needed: Name<T>[]): T[] =>
  checked(list, answer, needed).flatMap(({ entry, missing }) => (missing.length ? [] : entry))

/** All entries, for money must not get lost with one: an empty text takes the place of a missing one. */
export const filledEntries = <T extends object>(list: string, answer: readonly T[] | undefined, ...texts: TextName<T>[]): T[] =>
  checked(list, answer, texts).map(({ entry, missing }) => (missing.length ? { ...entry, ...Object.fromEntries(missing.map((field) => [field, ''])) } : entry))
