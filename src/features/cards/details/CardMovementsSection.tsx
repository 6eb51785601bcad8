/*
 * Shows the first five transactions of one card and opens a popup for the one pressed. List and
 * popup draw on the same query, so both follow its data.
 */
import { useCallback, useMemo, useState } from 'react'
import { isUnread, useCardTransactionsQuery } from '@/api'
import { LatestTransactions } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { CardTransactionDetailsPopup } from '../transactions/CardTransactionDetailsPopup'
import { useCardRow } from '../transactions/use-card-row'

const SHOWN = 5

/** One card's latest movements; a press tells more of one. */
export function CardMovementsSection({ cardId, onSeeAll }: { cardId: string; onSeeAll: (cardId: string) => void }) {
  const { t } = useTranslation()
  const payments = useCardTransactionsQuery(cardId)
  const { data: transactions } = payments
  const toRow = useCardRow()
  const rows = useMemo(() => transactions?.slice(0, SHOWN).map(toRow), [transactions, toRow])
  // Only the id is kept. The transaction is looked up in the full data on each render, so an open
  // popup shows fresh values and gets undefined if its transaction is no longer there.
  const [openedId, setOpenedId] = useState<string>()
  const close = useCallback(() => setOpenedId(undefined), [])
  return (
    <>
      <LatestTransactions
        title={t('cards.transactionsTitle')}
        emptyText={t('cards.transactionsEmpty')}
        rows={rows}
        missing={isUnread(payments) ? 'card' : undefined}
        onSeeAll={() => onSeeAll(cardId)}
        onTransactionPress={setOpenedId}
      />
      <CardTransactionDetailsPopup transaction={transactions?.find(({ id }) => id === openedId)} onClose={close} />
    </>
  )
}
