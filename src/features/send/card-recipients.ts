import { useMemo } from 'react'
import { useCardCollateral, useCardsQuery, type ApiCard, type CardCollateral } from '@/api'
import type { CardRecipient } from '@/features/recipients'

/** A card to which money can be sent from the wallet. */
type FundableCard = Pick<CardRecipient, 'id'>

/** One object, so that what depends on the list does not begin anew. */
const NONE: FundableCard[] = []

export const cardRecipients = (cards: readonly ApiCard[] = [], collateral?: CardCollateral | null): FundableCard[] =>
  collateral?.depositAddress ? cards.filter(({ status }) => status !== 'canceled').map(({ id }) => ({ id })) : NONE

export function useCardSendRecipients(): FundableCard[] {
  const { data: cards } = useCardsQuery()
  const { data: collateral } = useCardCollateral()
  return useMemo(() => cardRecipients(cards, collateral), [cards, collateral])
}

/** From the wallet, or by a deposit address as long as the wallet cannot reach the card. */
export const addFundsAddress = (cardId: string, recipients: readonly FundableCard[]) =>
  recipients.some(({ id }) => id === cardId) ? (`/card/${cardId}/funds?flow=add` as const) : (`/card/${cardId}/top-up` as const)
