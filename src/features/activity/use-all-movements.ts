import { useMemo, useState } from 'react'
import { useAllCardTransactionsQuery, useCardsQuery, useTransactionHistory, type CardTransaction, type TransactionHistoryItem } from '@/api'
import { cardTransactionEntries, isCollateralMove, useCardPresence, useCardRow } from '@/features/cards'
import { uniqueKeys, useHistoryRow, type TransactionRowModel } from '@/features/movements'

export type Movement = {
  at: string
  /** What the wallet knows of it; a card payment has none. */
  item?: TransactionHistoryItem
  /** Costs more than the rest, so lists ask only for the rows that they show. */
  toRow: () => TransactionRowModel
}

/** The records behind an opened row, as they are now. */
export type OpenedMovement = { item?: TransactionHistoryItem; transaction?: CardTransaction }

/** Those of the wallet, then those of the card, once both have answered or failed. What could not be read is not "none". */
export function useAllMovements(openAtFirst?: string) {
  const { data: history, isSettled } = useTransactionHistory()
  const presence = useCardPresence()
  const { isFetched: isListRead } = useCardsQuery()
  // What was paid with a closed card may still be disputed.
  const hasHadCards = presence === 'some' || presence === 'canceled'
  const { data: cardTransactions, isFetched: areCardsRead } = useAllCardTransactionsQuery(hasHadCards)
  const toHistoryRow = useHistoryRow()
  const toCardRow = useCardRow()
  const [openedId, setOpenedId] = useState(openAtFirst)

  const items = useMemo(() => {
    const rowIdOf = uniqueKeys()
    return (history ?? []).map((item) => ({ item, rowId: rowIdOf(item.id) }))
  }, [history])

  const movements = useMemo(() => {
    const payments = (cardTransactions ?? []).filter((transaction) => !isCollateralMove(transaction))
    return [
      ...items.map(({ item, rowId }): Movement => ({ at: item.createdAt, item, toRow: () => ({ ...toHistoryRow(item), id: rowId }) })),
      ...cardTransactionEntries(payments).map(({ at, dto }): Movement => ({ at, toRow: () => toCardRow(dto) })),
    ]
  }, [items, cardTransactions, toHistoryRow, toCardRow])

  const opened: OpenedMovement = {
    item: items.find(({ rowId }) => rowId === openedId)?.item,
    transaction: cardTransactions?.find(({ id }) => id === openedId),
  }
  const isWaiting = !isSettled || (hasHadCards ? !areCardsRead : !isListRead)
  const isUnknown = !movements.length && (!history || ((hasHadCards || presence === null) && !cardTransactions))
  return { isLoading: isWaiting || isUnknown, movements, opened, onOpen: setOpenedId as (id: string) => void, onClose: () => setOpenedId(undefined) }
}
