/** The path with those parameters that have a value, in their order. */
export function withQuery(path: string, parameters: Record<string, string | number | null | undefined>): string {
  const given = Object.entries(parameters).flatMap(([name, value]) => (value == null || value === '' ? [] : [[name, String(value)]]))
  return given.length ? `${path}?${new URLSearchParams(given as [string, string][])}` : path
}
