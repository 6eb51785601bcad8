import { useMemo } from 'react'
import { useCardCollateral, useCardsQuery } from '@/api'
import { lastAnswer } from '@/session'
import { cardAddressesIn } from './history-row'

const isText = (kept: unknown): kept is string => typeof kept === 'string'

const useLastAddresses = lastAnswer('card-addresses', isText)

/** Where the money behind the card is. Undefined: there may be a card, and nobody has told its addresses yet. */
export function useCardAddresses(): string[] | undefined {
  const { data: cards } = useCardsQuery()
  const { data: collateral } = useCardCollateral()
  const told = collateral ? cardAddressesIn(collateral) : cards?.length === 0 ? [] : undefined
  const known = useLastAddresses(told?.join(' '))
  return useMemo(() => known?.split(' '), [known])
}
