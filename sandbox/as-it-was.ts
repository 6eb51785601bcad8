/**
 * Remembers every record and list that can be reached from the roots. What it returns puts them back as they were,
 * the same objects, since acts that are due later hold on to them.
 */
export function remember(...roots: object[]): () => void {
  const before = new Map<object, object>()
  const visit = (value: unknown) => {
    if (typeof value !== 'object' || value === null || before.has(value)) return
    if (!Array.isArray(value) && Object.getPrototypeOf(value) !== Object.prototype) return
    before.set(value, Array.isArray(value) ? [...value] : { ...value })
    for (const child of Object.values(value)) visit(child)
  }
  roots.forEach(visit)
  return () => {
    for (const [live, old] of before) {
      if (Array.isArray(live)) live.length = 0
      else for (const key of Object.keys(live)) if (!(key in old)) delete (live as Record<string, unknown>)[key]
      Object.assign(live, old)
    }
  }
}
