import { formatDay, readTime } from '@/i18n/dates'
import { logLine } from '@/platform/log'
import type { TransactionRowModel } from './row-model'

export type DatedTransaction = { at: string; transaction: TransactionRowModel }

export type TransactionDayGroup = {
  /** As in "5 Jul". The last group may hold movements of which nobody knows the day. */
  dateLabel: string
  /** Newest first. */
  transactions: TransactionRowModel[]
}

/** All times have one form, so their texts sort like the times. What has one time keeps its order. */
export const newestFirst = (a: { at: string }, b: { at: string }): number => (a.at === b.at ? 0 : a.at < b.at ? 1 : -1)

export function groupTransactionsByDay(entries: readonly DatedTransaction[]): TransactionDayGroup[] {
  const groups: TransactionDayGroup[] = []
  for (const { at, transaction } of [...entries].sort(newestFirst)) {
    const date = readTime(at)
    if (!date && at) {
      logLine(`[activity] skipping ${transaction.id}: no usable date (${JSON.stringify(at)})`)
      continue
    }
    const dateLabel = date ? formatDay(date) : '—'
    const latest = groups.at(-1)
    if (latest?.dateLabel === dateLabel) latest.transactions.push(transaction)
    else groups.push({ dateLabel, transactions: [transaction] })
  }
  return groups
}
