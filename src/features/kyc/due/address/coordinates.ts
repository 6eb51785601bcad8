/** "37,98" is "37.980000". Null: no such degree. */
function degree(text: string, most: number): string | null {
  const typed = text.trim().replace(',', '.')
  const value = Number(typed)
  // An empty text needs its own test, as `Number('')` is 0, a real degree. `NaN` fails the
  // comparison by itself.
  return typed && Math.abs(value) <= most ? value.toFixed(6) : null
}

export const latitudeOf = (text: string): string | null => degree(text, 90)
export const longitudeOf = (text: string): string | null => degree(text, 180)
