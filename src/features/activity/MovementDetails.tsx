import { CardTransactionDetailsPopup } from '@/features/cards'
import { TransactionDetailsPopup } from '@/features/movements'
import type { OpenedMovement } from './use-all-movements'

/** The sheet that belongs to the opened movement, if there is one. */
export const MovementDetails = ({ opened, onClose }: { opened: OpenedMovement; onClose: () => void }) => (
  <>
    <TransactionDetailsPopup item={opened.item} onClose={onClose} />
    <CardTransactionDetailsPopup transaction={opened.transaction} onClose={onClose} />
  </>
)
