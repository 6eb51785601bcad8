import { useCallback } from 'react'
import type { CardTransaction } from '@/api'
import { applyDisplayCurrency, type TransactionRowModel } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { useDisplayCurrency } from '@/money/main-currency'
import { cardTransactionToRow } from './transaction-row'

/** As `useHistoryRow` for the wallet: rows of card transactions, in the currency in which the person sees values. */
export function useCardRow(): (transaction: CardTransaction) => TransactionRowModel {
  const { t } = useTranslation()
  const display = useDisplayCurrency()
  return useCallback((transaction) => applyDisplayCurrency(cardTransactionToRow(transaction, t), display), [t, display])
}
