import { useState } from 'react'

/** What closes still shows what it was about, though that is gone already. */
export function useLastGiven<T>(given: T): T {
  const [last, setLast] = useState(given)
  if (given && given !== last) setLast(given)
  return given || last
}
