/*
 * Shows one movement in a sheet that outlives the `item` it was given. The outer component keeps
 * the last entry and whether its receipt is open, and wraps the drawing in a boundary. The inner
 * one turns the entry into a row, derives header amounts and receipt lines from it, and picks a
 * body for card moves, swaps or other transfers. What it draws comes from the kept entry, while
 * `open` follows `item`.
 */
import { useState } from 'react'
import { stablecoinFiat, type TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { formatTransactionWhen } from '@/i18n/dates'
import { useMainCurrencyCode } from '@/money/main-currency'
import { copyText, SheetBoundary } from '@/ui'
import { fiatReceiptRows, hasRecipientDetails, isOnRamp } from '../fees'
import { ReceiptModal } from '../receipt/ReceiptModal'
import { SpendingBalanceMoveRows } from '../SpendingBalanceMoveRows'
import { useHistoryRow } from '../use-history-row'
import { DetailsActions } from './DetailsActions'
import { DetailsSheet } from './DetailsSheet'
import { headerAmounts } from './header-amounts'
import { MessageCard } from './MessageCard'
import { RecipientCard } from './RecipientCard'
import { StatusSection } from './StatusSection'
import { SwapDetails } from './SwapDetails'
import { TransferDetails } from './TransferDetails'

type TransactionDetailsPopupProps = {
  /** Looked up anew in the current history, so that the sheet follows it. None closes the sheet. */
  item?: TransactionHistoryItem
  /**
   * The popup does not close itself: the sheet counts as open for as long as the owner passes an
   * `item`.
   */
  onClose: () => void
}

/** Stays mounted, and keeps its last movement to have something to draw while it slides away. */
export function TransactionDetailsPopup({ item, onClose }: TransactionDetailsPopupProps) {
  const [entry, setEntry] = useState(item)
  const [isReceiptOpen, setReceiptOpen] = useState(false)
  // Setting state during render makes React render again at once, before the children are drawn
  // with the old entry. While the sheet closes there is no `item`, and the old entry stays.
  if (item && item !== entry) setEntry(item)
  // A new object closes the receipt even if it tells of the same movement, and so does a closing
  // sheet. In the latter case `item` keeps differing from `entry`, so the check of `isReceiptOpen`
  // is what ends the rerendering.
  if (item !== entry && isReceiptOpen) setReceiptOpen(false)
  // Holds until a first movement arrives, and in the very pass that adopts it, where `entry` is
  // not yet updated.
  if (!entry) return null
  const open = item !== undefined
  return (
    <SheetBoundary record={entry} {...{ open, onClose }}>
      <WalletMovement {...{ open, entry, isReceiptOpen, setReceiptOpen, onClose }} />
    </SheetBoundary>
  )
}

type WalletMovementProps = {
  open: boolean
  entry: TransactionHistoryItem
  /**
   * Kept by the popup, which has to reset it when the entry changes or goes.
   */
  isReceiptOpen: boolean
  setReceiptOpen: (open: boolean) => void
  onClose: () => void
}

/**
 * A component of its own so that errors thrown while it works out rows and lines land in the
 * boundary around it.
 */
function WalletMovement({ open, entry, isReceiptOpen, setReceiptOpen, onClose }: WalletMovementProps) {
  const { t, i18n } = useTranslation()
  const main = useMainCurrencyCode()
  const toRow = useHistoryRow()

  const { id, status, token, memo, receipt } = entry
  const row = toRow(entry)
  const { isPositive, rail, spendingBalanceMove, kind, tokens } = row
  // One part of a name or a tag is enough, and a move to or from the card counts as well.
  // `TransferDetails` leaves the recipient's address out for named ones.
  const isNamed = Boolean(spendingBalanceMove || entry.counterpartyUsername || entry.counterpartyFirstName || entry.counterpartyLastName)
  const { amount, second } = headerAmounts(row, main)
  const when = formatTransactionWhen(entry.createdAt)
  // Stays empty without a receipt, and also for a receipt that yields no line; either way no modal
  // is built.
  const receiptRows = receipt ? fiatReceiptRows(entry, receipt, t, i18n.language) : []
  const hasReceipt = receiptRows.length > 0

  // The card move is tested before the swap, because an exchange that ends on the card has the
  // kind "swap" and a `spendingBalanceMove` at once.
  return (
    <DetailsSheet
      {...{ open, onClose, row, when, amount }}
      secondAmount={second}
      isStruck={status === 'failed' || status === 'refunded'}
      receipt={
        hasReceipt && (
          <ReceiptModal open={isReceiptOpen} onClose={() => setReceiptOpen(false)} title={row.title} transactionId={id} rows={receiptRows} {...{ amount, when }} />
        )
      }
    >
      {memo ? <MessageCard entry={entry} isIncoming={isPositive} /> : null}
      {!spendingBalanceMove && <StatusSection entry={entry} isPayout={rail === 'bank' && !isPositive} />}
      {receipt && !isOnRamp(entry) && hasRecipientDetails(receipt.recipient) && <RecipientCard receipt={receipt} />}
      {spendingBalanceMove ? (
        <SpendingBalanceMoveRows direction={spendingBalanceMove} currency={stablecoinFiat(token)?.code ?? token} countryCode={tokens[0]?.countryCode} />
      ) : kind === 'swap' ? (
        <SwapDetails {...{ entry, row }} />
      ) : (
        <TransferDetails {...{ entry, row, isNamed }} onCopy={copyText} />
      )}
      <DetailsActions {...{ entry, row, isNamed, hasReceipt }} onReceipt={() => setReceiptOpen(true)} />
    </DetailsSheet>
  )
}
