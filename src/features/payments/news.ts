import type { TranslateFn } from '@/i18n'
import { formatTransactionWhen } from '@/i18n/dates'
import type { Payment } from './payment'

/** What a page has to say of a payment, beside how its own run ends. */
export type News = {
  /** "unknown": nobody can tell yet. */
  says: 'wentThrough' | 'onItsWay' | 'stoppedHalfway' | 'unknown'
  payment: Pick<Payment, 'kind' | 'shown'>
  sentAt: number
  /** The page has made this payment itself. */
  isOwn: boolean
}

/** As in "14:05"; on another day, as in "5 Jul, 14:05". */
function timeOf(sentAt: number): string {
  const when = formatTransactionWhen(new Date(sentAt).toISOString())
  return new Date(sentAt).toDateString() === new Date().toDateString() ? when.slice(-5) : when
}

export function newsText({ says, payment: { kind, shown }, sentAt }: News, t: TranslateFn): string {
  const payment = t(`payments.names.${kind}`, { ...shown, time: timeOf(sentAt) })
  return t(`payments.${says}`, { payment })
}
