import { useQuery } from '@tanstack/react-query'
import { useSyncExternalStore } from 'react'
import { getOnchainClaimable, referralBaseUnitsToMoney } from '@/api'
import { queryClient } from '@/api/query-client'
import { isPositive } from '@/money'
import { REFERRAL_ME_QUERY_KEY, useReferralSummary } from './use-referral-summary'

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

const whenReadingsChange = (tell: () => void) => queryClient.getQueryCache().subscribe(tell)

export function useClaimableBalance(): ClaimableBalance {
  const { summary, isLoading } = useReferralSummary()
  const enabled = summary?.claimable === null
  const { data, isLoading: isAsking } = useQuery({ queryKey: ONCHAIN_CLAIMABLE_QUERY_KEY, queryFn: getOnchainClaimable, enabled })
  const onChain = enabled && data ? referralBaseUnitsToMoney(data.exists ? data.claimable : '0') : null
  // After a claim the old figure would offer the same money once more.
  const isOutdated = useSyncExternalStore(
    whenReadingsChange,
    () => queryClient.getQueryState(enabled ? ONCHAIN_CLAIMABLE_QUERY_KEY : REFERRAL_ME_QUERY_KEY)?.isInvalidated === true,
  )
  const claimable = isOutdated ? null : (summary?.claimable ?? onChain)
  return {
    claimable,
    currency: summary?.currency ?? '',
    isLoading: isLoading || isAsking,
    canClaim: !summary?.locked && claimable !== null && isPositive(claimable),
  }
}
