/** Letter case, accents and the Greek "ς" at the end of a word make no difference to a search. */
const plain = (text: string): string =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/ς/g, 'σ')

/** Tells for a list of texts whether one of them contains what is searched for. An empty search is in all of them. */
export function foundBy(search: string): (...texts: (string | undefined)[]) => boolean {
  const wanted = plain(search.trim())
  return (...texts) => texts.some((text) => text !== undefined && plain(text).includes(wanted))
}
