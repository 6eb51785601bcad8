import { useQuery } from '@tanstack/react-query'
import { getOnchainClaimable, referralBaseUnitsToMoney } from '@/api'
import { isPositive } from '@/money'
import { useReferralSummary } from './use-referral-summary'

/** Below the partner's record, and read again with it. */
export const ONCHAIN_CLAIMABLE_QUERY_KEY = ['referral', 'me', 'onchain', 'claimable']

export type ClaimableBalance = {
  /** null: not known. */
  claimable: string | null
  currency: string
  isLoading: boolean
  /** There is something, and nothing speaks against it. */
  canClaim: boolean
}

export function useClaimableBalance(): ClaimableBalance {
  const { summary, isLoading } = useReferralSummary()
  const enabled = summary?.claimable === null
  const { data, isLoading: isAsking } = useQuery({ queryKey: ONCHAIN_CLAIMABLE_QUERY_KEY, queryFn: getOnchainClaimable, enabled })
  const onChain = enabled && data ? referralBaseUnitsToMoney(data.exists ? data.claimable : '0') : null
  const claimable = summary?.claimable ?? onChain
  return {
    claimable,
    currency: summary?.currency ?? '',
    isLoading: isLoading || isAsking,
    canClaim: summary?.locked === false && claimable !== null && isPositive(claimable),
  }
}
