import { useCallback } from 'react'
import { usePortfolio, useSupportedTokens, type TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { useDisplayCurrency } from '@/money/main-currency'
import { applyDisplayCurrency } from './amounts'
import { useCardAddresses } from './card-addresses'
import { historyItemToTransaction } from './history-row'
import type { TransactionRowModel } from './row-model'

/**
 * Makes rows of wallet movements, in the currency in which the person sees values. A new function
 * comes whenever prices, the card's addresses, the token list or the language would tell a movement differently.
 */
export function useHistoryRow(): (item: TransactionHistoryItem) => TransactionRowModel {
  const { t } = useTranslation()
  const display = useDisplayCurrency()
  const { data: portfolio } = usePortfolio()
  const cardAddresses = useCardAddresses()
  const { data: tokens } = useSupportedTokens()
  return useCallback(
    (item) => applyDisplayCurrency(historyItemToTransaction(item, t, { portfolio, cardAddresses, tokens }), display),
    [t, display, portfolio, cardAddresses, tokens],
  )
}
