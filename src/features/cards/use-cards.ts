import { useMemo } from 'react'
import { useCardsQuery } from '@/api'
import { cardFromApi, type CardModel } from './card-model'

/** Without the canceled ones, in the backend's order; none while the list is unknown. */
export function useCards(): CardModel[] {
  const { data } = useCardsQuery()
  return useMemo(() => (data ?? []).filter(({ status }) => status !== 'canceled').map(cardFromApi), [data])
}

/**
 * `ready`: the list was read, or could not be, and stays so while it is read again. Without a card, a page of this card
 * then has nothing to show.
 */
export function useCard(cardId?: string): { card?: CardModel; ready: boolean } {
  const cards = useCards()
  const { isFetched } = useCardsQuery()
  return { card: cards.find(({ id }) => id === cardId), ready: isFetched }
}
