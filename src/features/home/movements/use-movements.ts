import { useMemo, useState } from 'react'
import { useAllCardTransactionsQuery, useTransactionHistory, type CardTransaction, type TransactionHistoryItem } from '@/api'
import { useHistoryRow, type TransactionRowModel } from '@/features/activity'
import { cardTransactionEntries, isCollateralMove, useCardRow, useCards } from '@/features/cards'
import { newest } from './newest'

export type LatestMovements = { is: 'loading' } | { is: 'loaded'; rows: TransactionRowModel[] }

export type Movements = {
  latest: LatestMovements
  /** The record behind the opened row, as it is now. */
  opened: { item?: TransactionHistoryItem; transaction?: CardTransaction }
  onOpen: (id: string) => void
  onClose: () => void
}

/** Of wallet and card together. A source that fails has no rows. */
export function useMovements(): Movements {
  const { data: history, isLoading } = useTransactionHistory()
  const { data: cardTransactions } = useAllCardTransactionsQuery(useCards().length > 0)
  const [openedId, setOpenedId] = useState<string>()
  const rows = useLatestRows(history, cardTransactions)
  return {
    latest: isLoading ? { is: 'loading' } : { is: 'loaded', rows },
    opened: {
      item: history?.find(({ id }) => id === openedId),
      transaction: cardTransactions?.find(({ id }) => id === openedId),
    },
    onOpen: setOpenedId,
    onClose: () => setOpenedId(undefined),
  }
}

function useLatestRows(history?: TransactionHistoryItem[], cardTransactions?: CardTransaction[]): TransactionRowModel[] {
  const toHistoryRow = useHistoryRow()
  const toCardRow = useCardRow()
  return useMemo(() => {
    // Only those that remain are made into rows.
    const ofWallet = (history ?? []).map((item) => ({ at: item.createdAt, toRow: () => toHistoryRow(item) }))
    const payments = (cardTransactions ?? []).filter((transaction) => !isCollateralMove(transaction))
    const ofCard = cardTransactionEntries(payments).map(({ at, dto }) => ({ at, toRow: () => toCardRow(dto) }))
    return newest(ofWallet, ofCard).map(({ toRow }) => toRow())
  }, [history, cardTransactions, toHistoryRow, toCardRow])
}
