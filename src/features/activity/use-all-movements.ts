import { useMemo, useState } from 'react'
import { isListMissing, useAllCardTransactionsQuery, useCardsQuery, useTransactionHistory, type CardTransaction, type TransactionHistoryItem } from '@/api'
import { cardTransactionEntries, isCollateralMove, useCardPresence, useCardRow } from '@/features/cards'
import { uniqueKeys, useHistoryRow, type MissingMovements, type TransactionRowModel } from '@/features/movements'
import { useLatch } from '@/ui/hooks'

export type Movement = {
  at: string
  /** What the wallet knows of it; a card payment has none. */
  item?: TransactionHistoryItem
  /** Costs more than the rest, so lists ask only for the rows that they show. */
  toRow: () => TransactionRowModel
}

/** The records behind an opened row, as they are now. */
export type OpenedMovement = { item?: TransactionHistoryItem; transaction?: CardTransaction }

/** Those of the wallet, then those of the card, once both have answered or failed. */
export function useAllMovements(openAtFirst?: string) {
  const { data: history, isSettled, isWalletMissing, isBankMissing } = useTransactionHistory()
  const presence = useCardPresence()
  const { isFetched: isListRead } = useCardsQuery()
  // What was paid with a closed card may still be disputed.
  const hasHadCards = presence === 'some' || presence === 'canceled'
  const payments = useAllCardTransactionsQuery(hasHadCards)
  const { data: cardTransactions, isFetched: arePaymentsRead } = payments
  const toHistoryRow = useHistoryRow()
  const toCardRow = useCardRow()
  const [openedId, setOpenedId] = useState(openAtFirst)

  const items = useMemo(() => {
    const rowIdOf = uniqueKeys()
    return (history ?? []).map((item) => ({ item, rowId: rowIdOf(item.id) }))
  }, [history])

  const movements = useMemo(() => {
    const spent = (cardTransactions ?? []).filter((transaction) => !isCollateralMove(transaction))
    return [
      ...items.map(({ item, rowId }): Movement => ({ at: item.createdAt, item, toRow: () => ({ ...toHistoryRow(item), id: rowId }) })),
      ...cardTransactionEntries(spent).map(({ at, dto }): Movement => ({ at, toRow: () => toCardRow(dto) })),
    ]
  }, [items, cardTransactions, toHistoryRow, toCardRow])

  const opened: OpenedMovement = {
    item: items.find(({ rowId }) => rowId === openedId)?.item,
    transaction: cardTransactions?.find(({ id }) => id === openedId),
  }
  // A card that becomes known later hides nothing of what is on show.
  const isLoading = !useLatch(isSettled && (hasHadCards ? arePaymentsRead : isListRead), !isSettled)
  const isCardMissing = hasHadCards ? isListMissing(payments) : presence === null
  const missing = isLoading ? undefined : nameMissing({ wallet: isWalletMissing, bank: isBankMissing, card: isCardMissing })
  return { isLoading, movements, missing, opened, onOpen: setOpenedId as (id: string) => void, onClose: () => setOpenedId(undefined) }
}

function nameMissing(lists: Record<'wallet' | 'bank' | 'card', boolean>): MissingMovements | undefined {
  const names = (['wallet', 'bank', 'card'] as const).filter((name) => lists[name])
  return names.length > 1 ? 'several' : names[0]
}
