type Link = { label: string; url: string }

/** A document's label in pieces. Links that it does not name stand at its end. */
export function labelPieces(label: string, links: readonly Link[]): (string | Link)[] {
  const pieces: (string | Link)[] = []
  const unnamed: Link[] = []
  let rest = label
  for (const link of links) {
    const at = rest.indexOf(link.label)
    if (at < 0) {
      unnamed.push(link)
      continue
    }
    pieces.push(rest.slice(0, at), link)
    rest = rest.slice(at + link.label.length)
  }
  return [...pieces, rest, ...unnamed.flatMap((link) => [' ', link])].filter((piece) => piece !== '')
}
