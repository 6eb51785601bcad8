import {
  CARD_BALANCE_QUERY_KEY,
  CARD_COLLATERAL_QUERY_KEY,
  CONTACTS_QUERY_KEY,
  FIAT_TRANSACTIONS_QUERY_KEY,
  PORTFOLIO_QUERY_KEY,
  TRANSACTION_HISTORY_QUERY_KEY,
} from '@/api'
import { readAgain } from '@/api/query-client'

/** The contacts know whom money went to lately. */
export const refreshMoney = () => void readAgain(PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY, FIAT_TRANSACTIONS_QUERY_KEY, CONTACTS_QUERY_KEY)

export const refreshCard = () => void readAgain(CARD_COLLATERAL_QUERY_KEY, CARD_BALANCE_QUERY_KEY)
