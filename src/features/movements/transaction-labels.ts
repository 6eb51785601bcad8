/*
 * Ties the types and statuses of movements to the keys of their translated texts, and builds a
 * short line from a status and a time. Both records need an entry for each member of their union,
 * so a new one does not compile until it has a key.
 */
import type { MovementStatus, MovementType } from '@/api'
import type { TextKey, TranslateFn } from '@/i18n'
import { formatTransactionWhen } from '@/i18n/dates'

export const TRANSACTION_TYPE_LABEL_KEYS: Record<MovementType, TextKey> = {
  on_ramp: 'activity.types.onRamp',
  off_ramp: 'activity.types.offRamp',
  p2p_send: 'activity.types.sent',
  p2p_receive: 'activity.types.received',
  deposit: 'activity.types.deposit',
  withdrawal: 'activity.types.withdrawal',
  referral_reward: 'activity.types.referralReward',
  collateral_withdrawal: 'activity.types.moveFromSpending',
  collateral_deposit: 'activity.types.moveToSpending',
  swap: 'activity.types.swap',
}

export const TRANSACTION_STATUS_LABEL_KEYS: Record<MovementStatus, TextKey> = {
  pending: 'activity.status.pending',
  processing: 'activity.status.processing',
  completed: 'activity.status.completed',
  failed: 'activity.status.failed',
  refunded: 'activity.status.refunded',
}

/** The time, after the status unless all went well. */
export function transactionSubtitle(status: MovementStatus | undefined, iso: string, t: TranslateFn): string {
  // A status unknown to the record can still arrive at run time. It counts as settled, as there is
  // no key to translate.
  const isSettled = status === undefined || status === 'completed' || !(status in TRANSACTION_STATUS_LABEL_KEYS)
  // Empty parts go before joining, so no separator stands alone: a completed movement gives just
  // "5 Jul, 14:05", and a failed one with an unreadable time just its status.
  return [isSettled ? '' : t(TRANSACTION_STATUS_LABEL_KEYS[status]), formatTransactionWhen(iso)].filter(Boolean).join(' · ')
}
