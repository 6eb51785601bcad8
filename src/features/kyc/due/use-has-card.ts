import { useState } from 'react'
import { useCardPresence } from '@/features/cards'

/** As far as anybody knew when the page opened. Later news would change the words while people read them. */
export function useHasCard(): boolean {
  const presence = useCardPresence()
  const [hasCard] = useState(presence === 'some')
  return hasCard
}
