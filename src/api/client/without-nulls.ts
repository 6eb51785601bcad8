/**
 * An answer of the backend, in which nothing is always absent: no field and no entry of a list is null, only an answer as
 * a whole. Nobody else may hold the answer yet: it is changed in place, since thousands of movements may come every ten seconds.
 */
export function withoutNulls(answer: unknown): unknown {
  if (typeof answer !== 'object' || answer === null) return answer
  if (Array.isArray(answer)) {
    let kept = 0
    for (const entry of answer) if (entry !== null) answer[kept++] = withoutNulls(entry)
    answer.length = kept
    return answer
  }
  const fields = answer as Record<string, unknown>
  for (const name of Object.keys(fields)) {
    if (fields[name] === null) delete fields[name]
    else withoutNulls(fields[name])
  }
  return answer
}
