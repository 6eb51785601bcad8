import { useCardsQuery } from '@/api'
import { useCards } from '../use-cards'

/** "limit": the plan has no further card. "verify": the issuer must know the person first. */
export type CardOfferState = 'unknown' | 'limit' | 'verify' | 'free'

const FREE_PLAN_CARD_LIMIT = 1

export function useCardOffer(verifyFirst: boolean | undefined): CardOfferState {
  const { data } = useCardsQuery()
  const isAtLimit = useCards().length >= FREE_PLAN_CARD_LIMIT
  if (isAtLimit) return 'limit'
  // A card that is not known yet would make this one the second.
  if (!data || verifyFirst === undefined) return 'unknown'
  return verifyFirst ? 'verify' : 'free'
}
