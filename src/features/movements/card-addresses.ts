import { useMemo } from 'react'
import { useCardCollateral, type CardCollateral } from '@/api'
import { useCardPresence } from '@/features/cards/presence'
import { lastAnswer } from '@/session'

const addressesIn = ({ depositAddress, proxyAddress }: CardCollateral) => [depositAddress, proxyAddress].filter((address) => address !== undefined).join(' ')

/** Earlier versions kept an empty text for "no card", which is wrong as soon as there is one. */
const isAddresses = (kept: unknown): kept is string => typeof kept === 'string' && kept !== ''

const useLastAddresses = lastAnswer('card-addresses', isAddresses)

/** Where the money behind the card is. Undefined: there may be a card, and nobody has told its addresses yet. */
export function useCardAddresses(): string[] | undefined {
  const { data: collateral } = useCardCollateral()
  const addresses = useLastAddresses((collateral && addressesIn(collateral)) || undefined)
  const hasNone = useCardPresence() === 'none' || collateral !== undefined
  return useMemo(() => addresses?.split(' ') ?? (hasNone ? [] : undefined), [addresses, hasNone])
}
