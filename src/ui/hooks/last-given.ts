import { useState } from 'react'

/** What closes still shows what it was about, though that is gone already. An object has to stay the same one from render to render. */
export function useLastGiven<T>(given: T): T {
  const [last, setLast] = useState(given)
  if (given && given !== last) setLast(given)
  return given || last
}
