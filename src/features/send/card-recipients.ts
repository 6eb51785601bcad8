import { useMemo } from 'react'
import { useCardBalance, useCardCollateral, useCardsQuery, type ApiCard, type CardCollateral } from '@/api'
import type { CardRecipient } from '@/features/recipients'
import { formatCompactCardNumber } from '@/money'
import { collateralOnHold, withdrawableCollateral } from './requests'

/** One object, so that what depends on the list does not begin anew. */
const NONE: CardRecipient[] = []

/** The person's cards, as far as the wallet can reach them. One collateral lies behind all. `spendingPower` is in US cents. */
export function cardRecipients(cards: readonly ApiCard[] = [], collateral?: CardCollateral | null, spendingPower?: number): CardRecipient[] {
  if (!collateral?.depositAddress) return NONE
  const { depositAddress, fundableTokens, tokens } = collateral
  const dollars = tokens.find(({ symbol }) => symbol === 'USDC')?.balance
  const money = {
    depositAddress,
    fundableTokens,
    collateralBalance: withdrawableCollateral(dollars, spendingPower),
    collateralOnHold: collateralOnHold(dollars, spendingPower),
  }
  const usable = cards.filter(({ status }) => status !== 'canceled')
  return usable.length ? usable.map((card) => ({ ...recipientOf(card), ...money })) : NONE
}

function recipientOf({ id, last4, displayName }: ApiCard): CardRecipient {
  const number = formatCompactCardNumber(last4)
  return { id, kind: 'card', title: displayName?.trim() || number, subtitle: number, lastFour: last4, network: 'visa' }
}

export function useCardSendRecipients(): CardRecipient[] {
  const { data: cards } = useCardsQuery()
  const { data: collateral } = useCardCollateral()
  const spendingPower = useCardBalance(false).data?.spendingPower
  return useMemo(() => cardRecipients(cards, collateral, spendingPower), [cards, collateral, spendingPower])
}

/** From the wallet. As long as that cannot reach the card, another page waits for it. */
export const addFundsAddress = (cardId: string, recipients: readonly CardRecipient[]) =>
  `/card/${cardId}/${recipients.some(({ id }) => id === cardId) ? 'funds' : 'top-up'}?flow=add` as const
