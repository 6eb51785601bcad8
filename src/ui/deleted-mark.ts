const digitsOf = (text: string) => text.replace(/\D/g, '')

/**
 * Fields that write marks between digits would write a deleted one again at once.
 * So the digit before it goes along: a deletion always removes a digit, the one at which the person stands.
 */
export function withoutDigitOfDeletedMark(text: string, previous: string): string {
  const digits = digitsOf(text)
  if (text.length >= previous.length || digits !== digitsOf(previous)) return text
  let at = 0
  while (text[at] === previous[at] && at < text.length) at++
  // Several marks are gone: the number was pasted, or filled in by the phone.
  if (!previous.endsWith(text.slice(at))) return text
  const before = digitsOf(text.slice(0, at))
  return before.slice(0, -1) + digits.slice(before.length)
}
