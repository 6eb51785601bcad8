import { useMemo } from 'react'
import { useCardCollateral, useCardsQuery, type CardCollateral } from '@/api'
import { lastAnswer } from '@/session'

const addressesIn = ({ depositAddress, proxyAddress }: CardCollateral) => [depositAddress, proxyAddress].filter((address) => address !== undefined)

const isText = (kept: unknown): kept is string => typeof kept === 'string'

const useLastAddresses = lastAnswer('card-addresses', isText)

/** Where the money behind the card is. Undefined: there may be a card, and nobody has told its addresses yet. */
export function useCardAddresses(): string[] | undefined {
  const { data: cards } = useCardsQuery()
  const { data: collateral } = useCardCollateral()
  const told = collateral ? addressesIn(collateral) : cards?.length === 0 ? [] : undefined
  const known = useLastAddresses(told?.join(' '))
  return useMemo(() => known?.split(' '), [known])
}
