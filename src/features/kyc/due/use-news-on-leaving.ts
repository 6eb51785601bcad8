import { useEffect } from 'react'
import { DUE_KYC_STATUS_QUERY_KEY, USER_ME_QUERY_KEY, WITHDRAW_QUOTE_QUERY_KEY } from '@/api'
import { readAgain } from '@/api/query-client'

/** Also the prices of payouts, which are refused to whoever has not been checked. */
export const readOutcomeAnew = (): void => void readAgain(DUE_KYC_STATUS_QUERY_KEY, USER_ME_QUERY_KEY, WITHDRAW_QUOTE_QUERY_KEY)

let openSteps = 0

/** However people leave the check: once its last step has closed, everybody else learns how it stands. */
export function useNewsOnLeaving(): void {
  useEffect(() => {
    openSteps += 1
    return () => {
      openSteps -= 1
      // A step that takes the place of another opens in the same breath.
      if (openSteps === 0) queueMicrotask(() => openSteps === 0 && readOutcomeAnew())
    }
  }, [])
}
