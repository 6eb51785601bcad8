/**
 * An answer of the backend, in which nothing is always absent: no field and no entry of a list is null, only an answer as
 * a whole. Written out, since thousands of movements may come every ten seconds.
 */
export function withoutNulls(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return answer
  if (Array.isArray(answer)) {
    const entries: unknown[] = []
    for (const entry of answer) if (entry !== null) entries.push(withoutNulls(entry))
    return entries
  }
  const fields: Record<string, unknown> = {}
  for (const name of Object.keys(answer)) {
    const value = (answer as Record<string, unknown>)[name]
    if (value !== null) fields[name] = withoutNulls(value)
  }
  return fields
}
