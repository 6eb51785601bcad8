/*
 * Shows one movement in a bottom sheet, with its receipt in a second modal. The popup keeps the
 * last movement and whether the receipt is open; the sheet derives the row, amounts and receipt
 * rows from that movement and passes them to header, body and receipt. Closing only calls
 * `onClose`: the sheet goes once the caller stops passing an `item`, while the kept entry still
 * fills it.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { stablecoinFiat, type TransactionHistoryItem } from '@/api'
import { useTranslation } from '@/i18n'
import { CheckIcon } from '@/icons'
import { useMainCurrencyCode } from '@/money/main-currency'
import { writeClipboard } from '@/platform/clipboard'
import { logLine } from '@/platform/log'
import { useWindowSize } from '@/platform/window-size'
import { BottomModal, Toast } from '@/ui'
import { fiatReceiptRows, hasRecipientDetails, isOnRamp } from '../fees'
import { ReceiptModal } from '../receipt/ReceiptModal'
import type { TransactionRowModel } from '../row-model'
import { SpendingBalanceMoveRows } from '../SpendingBalanceMoveRows'
import { formatTransactionWhen } from '../transaction-time'
import { useBriefToast } from '../use-brief-toast'
import { useHistoryRow } from '../use-history-row'
import { DetailsActions } from './DetailsActions'
import { DetailsHeader } from './DetailsHeader'
import { headerAmounts } from './header-amounts'
import { MessageCard } from './MessageCard'
import { RecipientCard } from './RecipientCard'
import { StatusSection } from './StatusSection'
import { SwapDetails } from './SwapDetails'
import { TransferDetails } from './TransferDetails'

type TransactionDetailsPopupProps = {
  /** Looked up anew in the current history, so that the sheet follows it. None closes the sheet. */
  item?: TransactionHistoryItem
  onClose: () => void
}

/** Stays mounted, and keeps its last movement to have something to draw while it slides away. */
export function TransactionDetailsPopup({ item, onClose }: TransactionDetailsPopupProps) {
  const [entry, setEntry] = useState(item)
  const [isReceiptOpen, setReceiptOpen] = useState(false)
  // Setting state while rendering makes React start over with the new entry before it draws the
  // old one. The comparison ends the loop, and an absent `item` leaves the last entry in place.
  if (item && item !== entry) setEntry(item)
  // When `item` goes away, it differs from the kept entry, so an open receipt closes along with
  // the sheet. Without the check of `isReceiptOpen`, this would set state on every render for as
  // long as the sheet is closed, and React would stop with an error.
  if (item !== entry && isReceiptOpen) setReceiptOpen(false)
  // Nothing has been opened so far, so there is nothing to keep either.
  if (!entry) return null
  return <DetailsSheet open={item !== undefined} {...{ entry, isReceiptOpen, setReceiptOpen, onClose }} />
}

type DetailsSheetProps = {
  open: boolean
  entry: TransactionHistoryItem
  isReceiptOpen: boolean
  setReceiptOpen: (open: boolean) => void
  onClose: () => void
}

function DetailsSheet({ open, entry, isReceiptOpen, setReceiptOpen, onClose }: DetailsSheetProps) {
  const { t, i18n } = useTranslation()
  const main = useMainCurrencyCode()
  // The sheet takes at most 92% of the window: 736 of a height of 800. Longer content scrolls in
  // the body, while the header stays.
  const { height } = useWindowSize()
  const toRow = useHistoryRow()
  const [isCopied, showCopied] = useBriefToast()
  const row = toRow(entry)
  const { amount, second } = headerAmounts(row, main)
  const when = formatTransactionWhen(entry.createdAt)
  // No receipt gives no rows, and without rows the receipt modal is not mounted and the actions
  // are told that there is none.
  const receiptRows = entry.receipt ? fiatReceiptRows(entry, entry.receipt, t, i18n.language) : []
  // The toast waits for the clipboard to succeed; a failure is only logged.
  const copy = (address: string) => void writeClipboard(address).then(showCopied, (error) => logLine('[activity] nothing was copied', error))

  // The body is keyed by the movement's id: another movement starts it afresh, while a newer
  // record of the same one keeps its state.
  return (
    <BottomModal
      open={open}
      onOpenChange={() => onClose()}
      maxHeight={height * 0.92}
      bottomPadding={0}
      overlay={<Toast message={t('virtualAccount.toast.copied')} icon={<CheckIcon size={16} />} visible={isCopied} />}
    >
      <DetailsHeader {...{ row, when, amount, second, onClose }} />
      <DetailsBody key={entry.id} {...{ entry, row }} hasReceipt={receiptRows.length > 0} onReceipt={() => setReceiptOpen(true)} onCopy={copy} />
      {receiptRows.length > 0 && (
        <ReceiptModal
          open={isReceiptOpen}
          onClose={() => setReceiptOpen(false)}
          title={row.title}
          transactionId={entry.id}
          rows={receiptRows}
          {...{ amount, when }}
        />
      )}
    </BottomModal>
  )
}

type DetailsBodyProps = {
  entry: TransactionHistoryItem
  row: TransactionRowModel
  hasReceipt: boolean
  onReceipt: () => void
  onCopy: (address: string) => void
}

/** Holds what is unfolded, so it belongs to one movement. */
function DetailsBody({ entry, row, hasReceipt, onReceipt, onCopy }: DetailsBodyProps) {
  // The sheet has no bottom padding of its own, so the inset is added here: 34 gives a padding of
  // 50.
  const { bottom } = useSafeAreaInsets()
  const { receipt, token, memo } = entry
  const { isPositive, rail, spendingBalanceMove, kind, tokens } = row
  // One of the names is enough, and empty ones do not count. A move of the spending balance counts
  // as named without them.
  const isNamed = Boolean(spendingBalanceMove || entry.counterpartyUsername || entry.counterpartyFirstName || entry.counterpartyLastName)
  // A move of the spending balance is tested before `kind`, so it gets its own rows whatever its
  // kind, and no status section.
  return (
    <ScrollView
      style={{ flexGrow: 0, flexShrink: 1 }}
      contentContainerStyle={{ gap: 16, paddingHorizontal: 16, paddingBottom: bottom + 16 }}
      showsVerticalScrollIndicator={false}
    >
      {memo ? <MessageCard entry={entry} isIncoming={isPositive} /> : null}
      {!spendingBalanceMove && <StatusSection entry={entry} isPayout={rail === 'bank' && !isPositive} />}
      {receipt && !isOnRamp(entry) && hasRecipientDetails(receipt.recipient) && <RecipientCard receipt={receipt} />}
      {spendingBalanceMove ? (
        <SpendingBalanceMoveRows direction={spendingBalanceMove} currency={stablecoinFiat(token)?.code ?? token} countryCode={tokens[0]?.countryCode} />
      ) : kind === 'swap' ? (
        <SwapDetails {...{ entry, row }} />
      ) : (
        <TransferDetails {...{ entry, row, isNamed, onCopy }} />
      )}
      <DetailsActions {...{ entry, row, isNamed, hasReceipt, onReceipt }} />
    </ScrollView>
  )
}
