import { useMemo } from 'react'
import { useCardCollateral, useCardsQuery, type ApiCard, type CardCollateral } from '@/api'

/** A card to which money can be sent from the wallet. */
export type CardRecipient = { id: string }

/** One object, so that what depends on the list does not begin anew. */
const NONE: CardRecipient[] = []

export const cardRecipients = (cards: readonly ApiCard[] = [], collateral?: CardCollateral | null): CardRecipient[] =>
  collateral?.depositAddress ? cards.filter(({ status }) => status !== 'canceled').map(({ id }) => ({ id })) : NONE

export function useCardSendRecipients(): CardRecipient[] {
  const { data: cards } = useCardsQuery()
  const { data: collateral } = useCardCollateral()
  return useMemo(() => cardRecipients(cards, collateral), [cards, collateral])
}
