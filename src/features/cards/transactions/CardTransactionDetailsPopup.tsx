/*
 * Shows one card transaction in a sheet, with its receipt in a modal on top. The popup holds two
 * pieces of state, the last transaction it was given and whether the receipt is open, and adjusts
 * both while rendering when the transaction changes. The part below it turns that transaction into
 * a row model, picks the rows for a payment or for a move between balances, and passes the receipt
 * to the modal once there is one. Closing goes through the parent, which stops passing a
 * transaction.
 */
import { useState } from 'react'
import type { CardTransaction } from '@/api'
import { ActionRow, DetailsSheet, formatTransactionAmount, NoteCard, ReceiptModal, SpendingBalanceMoveRows, SupportRow } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { formatTransactionWhen } from '@/i18n/dates'
import { DocIcon } from '@/icons'
import { useMainCurrencyCode } from '@/money/main-currency'
import { DetailsStatGroup, SheetBoundary } from '@/ui'
import { cardDeclineReasonKey } from './decline-reason'
import { PaymentStats } from './PaymentStats'
import { cardReceiptRows } from './receipt-rows'
import { cardCurrency, cardFlag } from './transaction-row'
import { hasReceipt, useCardReceipt } from './use-card-receipt'
import { useCardRow } from './use-card-row'

type CardTransactionDetailsPopupProps = {
  /** Looked up anew in the current list. None closes the sheet. */
  transaction?: CardTransaction
  onClose: () => void
}

/** Stays mounted, and keeps its last transaction to have something to draw while it slides away. */
export function CardTransactionDetailsPopup({ transaction, onClose }: CardTransactionDetailsPopupProps) {
  const [entry, setEntry] = useState(transaction)
  const [isReceiptOpen, setReceiptOpen] = useState(false)
  // Setting state while rendering makes React render again at once, before the children are drawn.
  // Objects are compared, not ids, so a newer version of the same transaction replaces the old
  // one; once they are equal, the loop ends.
  if (transaction && transaction !== entry) setEntry(transaction)
  // Here ids are compared, so news of the same transaction leaves the receipt open. Without a
  // transaction the id is undefined and differs, which closes the receipt along with the sheet. In
  // this pass the entry is still the old one, even if the line above has just replaced it.
  if (transaction?.id !== entry?.id && isReceiptOpen) setReceiptOpen(false)
  // Only before the first transaction; from then on there is an entry to draw.
  if (!entry) return null
  const open = transaction !== undefined
  return (
    <SheetBoundary record={entry} {...{ open, onClose }}>
      <CardMovement {...{ open, entry, isReceiptOpen, setReceiptOpen, onClose }} />
    </SheetBoundary>
  )
}

type CardMovementProps = {
  open: boolean
  entry: CardTransaction
  isReceiptOpen: boolean
  setReceiptOpen: (open: boolean) => void
  onClose: () => void
}

function CardMovement({ open, entry, isReceiptOpen, setReceiptOpen, onClose }: CardMovementProps) {
  const { t } = useTranslation()
  const main = useMainCurrencyCode()
  const row = useCardRow()(entry)
  // It is told whether the sheet is open, as a closed one stays mounted and must not ask for
  // receipts.
  const receipt = useCardReceipt(entry, open)
  const { id, status, declinedReason } = entry
  const { title, isPositive, spendingBalanceMove } = row
  const isDeclined = status === 'declined'
  const when = formatTransactionWhen(entry.authorizedAt ?? entry.postedAt ?? '')
  // Empty for pending and completed ones, and then left out of the line: "Rejected · 5 Jul,
  // 14:05", but just "5 Jul, 14:05".
  const outcome = isDeclined ? t('cards.txnDetails.rejected') : status === 'reversed' ? t('cards.txnDetails.refund') : ''
  // The row has its amount without a minus, so the caller decides on the sign. The sheet shows
  // -$12.50 for a purchase, and no sign for money coming in or for a move between one's own
  // balances.
  const amount = (signed: boolean) => formatTransactionAmount(row, { signed }, main)
  return (
    <DetailsSheet
      {...{ open, onClose, row }}
      when={[outcome, when].filter(Boolean).join(' · ')}
      amount={row.hideAmount ? undefined : amount(!isPositive && !spendingBalanceMove)}
      isStruck={isDeclined}
      receipt={
        receipt && (
          <ReceiptModal
            open={isReceiptOpen}
            onClose={() => setReceiptOpen(false)}
            amount={row.hideAmount ? '' : amount(!isPositive)}
            transactionId={id}
            // A repayment may have settled what the issuer's receipt still calls pending.
            rows={cardReceiptRows({ ...receipt, status }, t)}
            {...{ title, when }}
          />
        )
      }
    >
      {isDeclined && <DeclineReason reason={declinedReason} />}
      {spendingBalanceMove ? (
        <SpendingBalanceMoveRows direction={spendingBalanceMove} currency={cardCurrency(entry)} countryCode={cardFlag(entry)} />
      ) : (
        <PaymentStats entry={entry} row={row} />
      )}
      <DetailsStatGroup>
        {hasReceipt(entry) && (
          <ActionRow
            icon={<DocIcon size={20} />}
            title={t('activity.details.viewReceipt')}
            subtitle={t('activity.details.viewReceiptSubtitle')}
            disabled={!receipt}
            onPress={() => setReceiptOpen(true)}
          />
        )}
        <SupportRow id={id} />
      </DetailsStatGroup>
    </DetailsSheet>
  )
}

function DeclineReason({ reason }: { reason?: string }) {
  const { t } = useTranslation()
  // A missing reason gets a general text. A code without words of its own gives no key, and is
  // shown as the issuer wrote it.
  const key = cardDeclineReasonKey(reason)
  return <NoteCard label={t('cards.txnDetails.reason')}>{key ? t(key) : reason}</NoteCard>
}
