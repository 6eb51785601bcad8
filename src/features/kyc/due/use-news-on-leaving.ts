import { useEffect } from 'react'
import { DUE_KYC_STATUS_QUERY_KEY, USER_ME_QUERY_KEY, WITHDRAW_QUOTE_QUERY_KEY } from '@/api'
import { queryClient } from '@/api/query-client'

/** Also the prices of payouts, which are refused to whoever has not been checked. */
export function readOutcomeAnew(): void {
  for (const queryKey of [DUE_KYC_STATUS_QUERY_KEY, USER_ME_QUERY_KEY, WITHDRAW_QUOTE_QUERY_KEY]) void queryClient.invalidateQueries({ queryKey })
}

let openSteps = 0

/** However people leave the check: once its last step has closed, everybody else learns how it stands. */
export function useNewsOnLeaving(): void {
  useEffect(() => {
    openSteps += 1
    return () => {
      openSteps -= 1
      // A step that takes the place of another opens in the same breath.
      queueMicrotask(() => openSteps === 0 && readOutcomeAnew())
    }
  }, [])
}
