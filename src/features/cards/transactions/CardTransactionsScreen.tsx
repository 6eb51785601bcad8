/*
 * Lists the transactions of one card by day and opens the details of the one pressed. The query's
 * transactions get a time to sort by, become row models and are grouped by day; the list is built
 * from these groups. Pressing a row stores its id, and the popup gets whatever transaction has
 * that id in the current data.
 */
import { useCallback, useMemo, useState } from 'react'
import { isUnread, useCardTransactionsQuery, useRefreshBalances } from '@/api'
import { GroupedTransactionsSkeleton, groupTransactionsByDay, MissingMovementsLine, useTransactionsList, type TransactionRowModel } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { TransactionsEmptyIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { AppScreenShell, Footnote } from '@/ui/layout'
import { CardTransactionDetailsPopup } from './CardTransactionDetailsPopup'
import { cardTransactionEntries } from './transaction-entries'
import { useCardRow } from './use-card-row'

/** All that has happened on one card lately, day by day, with the moves between it and the wallet. */
export function CardTransactionsScreen({ cardId, onBack }: { cardId: string; onBack: () => void }) {
  const { t } = useTranslation()
  const { refreshing, onRefresh } = useRefreshBalances()
  const payments = useCardTransactionsQuery(cardId)
  const { data: transactions } = payments
  const toRow = useCardRow()
  // An id and not the transaction, so an open sheet follows each refresh of the list. If the id is
  // no longer in the data, the lookup finds nothing and the sheet closes.
  const [openedId, setOpenedId] = useState<string>()

  // Built anew only when the data or the row builder changes, not when a sheet opens or closes.
  // Before the first answer there are no groups, and the list shows the skeleton instead of the
  // empty state.
  const groups = useMemo(
    () => groupTransactionsByDay(cardTransactionEntries(transactions ?? []).map(({ at, dto }) => ({ at, transaction: toRow(dto) }))),
    [transactions, toRow],
  )
  // Keeps the same identity between renders, so opening a sheet does not hand the list a new
  // handler.
  const open = useCallback(({ id }: TransactionRowModel) => setOpenedId(id), [])
  const list = useTransactionsList(groups, open)

  return (
    <>
      <AppScreenShell
        title={t('cards.transactionsTitle')}
        onBack={onBack}
        onRefresh={onRefresh}
        refreshing={refreshing}
        footer={
          isUnread(payments) && (
            <Footnote>
              <MissingMovementsLine missing="card" />
            </Footnote>
          )
        }
        list={{ ...list, ListEmptyComponent: transactions ? <NoTransactions /> : <GroupedTransactionsSkeleton /> }}
      />
      <CardTransactionDetailsPopup transaction={transactions?.find(({ id }) => id === openedId)} onClose={() => setOpenedId(undefined)} />
    </>
  )
}

function NoTransactions() {
  const { t } = useTranslation()
  return <EmptyState pt={40} pb={48} icon={<TransactionsEmptyIcon size={56} />} title={t('cards.transactionsTitle')} description={t('cards.transactionsEmpty')} />
}
