/*
 * Reads the partner's record through one cached query and derives the summary and the loading
 * flags from it. Callers share the cache entry through the common key.
 */
import { useQuery } from '@tanstack/react-query'
import { useCallback, useMemo } from 'react'
import { getReferralMe } from '@/api'
import { summaryOf, type ReferralSummary } from './referral-summary'

export const REFERRAL_ME_QUERY_KEY = ['referral', 'me']

export const useReferralMe = (enabled = true) => useQuery({ queryKey: REFERRAL_ME_QUERY_KEY, queryFn: getReferralMe, enabled })

export type ReferralSummaryState = {
  summary: ReferralSummary | null
  /** For the first time. */
  isLoading: boolean
  /** Stays until the record has come, whoever asks again. */
  isError: boolean
  isAsking: boolean
  refetch: () => void
}

/**
 * The summary is memoised on data, so it stays the same object until the record changes.
 */
export function useReferralSummary(enabled = true): ReferralSummaryState {
  const { data, isLoading, isFetching, errorUpdateCount, refetch } = useReferralMe(enabled)
  const summary = useMemo(() => (data ? summaryOf(data) : null), [data])
  // The count survives the start of another try, whereas the query's own error status is dropped
  // when a query without data fetches again. So a retry shows as isAsking and does not bring back
  // isLoading.
  const isError = !data && errorUpdateCount > 0
  return { summary, isLoading: isLoading && !isError, isError, isAsking: isFetching, refetch: useCallback(() => void refetch(), [refetch]) }
}
