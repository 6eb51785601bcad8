import { useState } from 'react'
import type { CardTransaction } from '@/api'
import {
  DetailsSheet,
  formatTransactionAmount,
  formatTransactionWhen,
  SpendingBalanceMoveRows,
  SupportRow,
  TransactionStatusValue,
} from '@/features/movements'
import { useTranslation } from '@/i18n'
import { currencyToCountryCode } from '@/money'
import { useMainCurrencyCode } from '@/money/main-currency'
import { DetailsStatGroup, DetailsStatRow } from '@/ui'
import { CARD_CATEGORY_LABEL_KEYS } from './spending-category'
import { cardCurrency } from './transaction-row'
import { useCardRow } from './use-card-row'

type CardTransactionDetailsPopupProps = {
  /** Looked up anew in the current list. None closes the sheet. */
  transaction?: CardTransaction
  onClose: () => void
}

/** Stays mounted, and keeps its last transaction to have something to draw while it slides away. */
export function CardTransactionDetailsPopup({ transaction, onClose }: CardTransactionDetailsPopupProps) {
  const [entry, setEntry] = useState(transaction)
  if (transaction && transaction !== entry) setEntry(transaction)
  return entry ? <CardMovement open={transaction !== undefined} entry={entry} onClose={onClose} /> : null
}

function CardMovement({ open, entry, onClose }: { open: boolean; entry: CardTransaction; onClose: () => void }) {
  const { t } = useTranslation()
  const main = useMainCurrencyCode()
  const row = useCardRow()(entry)
  const { status, isPositive, spendingBalanceMove, category = 'other', hideAmount } = row
  const outcome = { declined: t('cards.txnDetails.rejected'), reversed: t('cards.txnDetails.refund') }[entry.status as string]
  const when = [outcome, formatTransactionWhen(entry.authorizedAt ?? entry.postedAt ?? '')].filter(Boolean).join(' · ')
  const amount = hideAmount ? undefined : formatTransactionAmount(row, { signed: !isPositive && !spendingBalanceMove }, main)
  return (
    <DetailsSheet {...{ open, onClose, row, when, amount }} isStruck={entry.status === 'declined'}>
      {spendingBalanceMove ? (
        <SpendingBalanceMoveRows direction={spendingBalanceMove} currency={cardCurrency(entry)} countryCode={currencyToCountryCode(cardCurrency(entry))} />
      ) : (
        <DetailsStatGroup>
          {status && <DetailsStatRow label={t('activity.details.status')} value="" trailing={<TransactionStatusValue status={status} />} />}
          <DetailsStatRow label={t('activity.details.category')} value={t(CARD_CATEGORY_LABEL_KEYS[category])} />
        </DetailsStatGroup>
      )}
      <DetailsStatGroup>
        <SupportRow id={entry.id} />
      </DetailsStatGroup>
    </DetailsSheet>
  )
}
