import { useState } from 'react'
import { useCards } from '@/features/cards'

/** As the list of cards said when the page opened. Later news would change the words while people read them. */
export function useHasCard(): boolean {
  const cards = useCards()
  const [hasCard] = useState(cards.length > 0)
  return hasCard
}
