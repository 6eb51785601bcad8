import type { TransactionDayGroup } from './day-groups'
import type { TransactionRowModel } from './row-model'
import { uniqueKeys } from './unique-keys'

/** One line of a recycled list: the caption of a day, or a movement with its piece of that day's card. */
export type TransactionListItem =
  { is: 'day'; key: string; dateLabel: string } | { is: 'movement'; key: string; transaction: TransactionRowModel; isFirst: boolean; isLast: boolean }

export function transactionListItems(groups: readonly TransactionDayGroup[]): TransactionListItem[] {
  const keyOf = uniqueKeys()
  return groups.flatMap(({ dateLabel, transactions }): TransactionListItem[] => [
    { is: 'day', key: keyOf(`day ${dateLabel}`), dateLabel },
    ...transactions.map((transaction, index) => ({
      is: 'movement' as const,
      key: keyOf(transaction.id),
      transaction,
      isFirst: index === 0,
      isLast: index === transactions.length - 1,
    })),
  ])
}
