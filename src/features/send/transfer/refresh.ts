import {
  CARD_BALANCE_QUERY_KEY,
  CARD_COLLATERAL_QUERY_KEY,
  CONTACTS_QUERY_KEY,
  FIAT_TRANSACTIONS_QUERY_KEY,
  PORTFOLIO_QUERY_KEY,
  TRANSACTION_HISTORY_QUERY_KEY,
} from '@/api'
import { readAgain } from '@/api/query-client'

/** All that shows money, and the contacts, who know whom it went to lately. */
export const refreshMoney = () =>
  void readAgain(PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY, FIAT_TRANSACTIONS_QUERY_KEY, CONTACTS_QUERY_KEY, CARD_COLLATERAL_QUERY_KEY, CARD_BALANCE_QUERY_KEY)
