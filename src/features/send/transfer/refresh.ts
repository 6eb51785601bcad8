import {
  CARD_BALANCE_QUERY_KEY,
  CARD_COLLATERAL_QUERY_KEY,
  FIAT_TRANSACTIONS_QUERY_KEY,
  PORTFOLIO_QUERY_KEY,
  TRANSACTION_HISTORY_QUERY_KEY,
} from '@/api'
import { queryClient } from '@/api/query-client'

/** Nobody waits for these: an invalidation ends when the reads have ended. */
const refresh = (...keys: string[][]) => keys.forEach((queryKey) => void queryClient.invalidateQueries({ queryKey }))

export const refreshMoney = () => refresh(PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY, FIAT_TRANSACTIONS_QUERY_KEY)

export const refreshCard = () => refresh(CARD_COLLATERAL_QUERY_KEY, CARD_BALANCE_QUERY_KEY)
