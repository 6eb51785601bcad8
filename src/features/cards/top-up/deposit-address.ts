import { CARD_COLLATERAL_QUERY_KEY, collateralBlockedBy, useCardCollateral, useCardsQuery, useLastingFailure, type CardCollateral } from '@/api'
import { useReadInFront } from '../read-in-front'

export type DepositAddress = { address: string; token: string; lostTokens: string[] }

/** "unverified": the card application needs the person. "preparing": it comes by itself. */
type DepositAddressPage = 'loading' | 'failed' | 'unverified' | 'preparing' | 'ready'

function depositAddressPage(collateral: CardCollateral | undefined, hasFailed: boolean): DepositAddressPage {
  if (hasFailed) return 'failed'
  if (!collateral) return 'loading'
  const blockedBy = collateralBlockedBy(collateral)
  return blockedBy === null ? 'ready' : blockedBy === 'application' ? 'unverified' : 'preparing'
}

/** Where the card takes money from outside. A known address can still be shared after a failed read. */
export function useCardDepositAddress() {
  const cards = useCardsQuery()
  const collateral = useCardCollateral()
  useReadInFront(CARD_COLLATERAL_QUERY_KEY)
  // The collateral is asked for once a card is known.
  const asked = cards.data ? collateral : cards
  const { error } = useLastingFailure<unknown>('address', { ...asked, isPlaceholderData: false })
  const { depositAddress: address, recommendedToken: token = 'USDC', unfundableTokens: lostTokens = [] } = collateral.data ?? {}
  return {
    page: depositAddressPage(collateral.data, error !== null),
    deposit: address ? { address, token, lostTokens } : undefined,
    isAsking: asked.isFetching,
    askAgain: () => void asked.refetch(),
  }
}
