/** Movements can share an id and days a label, but the rows of a list cannot share a key. The first keeps its name. */
export function uniqueKeys() {
  const seen = new Map<string, number>()
  return (name: string) => {
    const times = seen.get(name) ?? 0
    seen.set(name, times + 1)
    return times ? `${name}#${times}` : name
  }
}
