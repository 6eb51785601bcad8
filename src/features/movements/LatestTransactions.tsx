import { memo } from 'react'
import { TransactionsEmptyIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { ListSection } from './ListSection'
import type { TransactionRowModel } from './row-model'
import { TransactionRow } from './TransactionRow'
import { TransactionRowSkeleton } from './TransactionSkeletons'

type PressRow = (id: string) => void

type LatestTransactionsProps = {
  title: string
  emptyText: string
  /** None while they are unknown. */
  rows?: readonly TransactionRowModel[]
  onSeeAll?: () => void
  /** Should stay the same function while nothing changes: a new one draws every row again. */
  onTransactionPress: PressRow
}

const PLACEHOLDERS = [1, 2, 3]

const Row = memo(function Row({ row, onPress }: { row: TransactionRowModel; onPress: PressRow }) {
  return <TransactionRow transaction={row} onPress={() => onPress(row.id)} />
})

/** The few that a page shows among other things. */
export function LatestTransactions({ title, emptyText, rows, onSeeAll, onTransactionPress }: LatestTransactionsProps) {
  if (!rows) return <ListSection title={title} data={PLACEHOLDERS} keyExtractor={String} renderItem={() => <TransactionRowSkeleton />} />
  return (
    <ListSection
      title={title}
      data={rows}
      keyExtractor={({ id }) => id}
      renderItem={(row) => <Row row={row} onPress={onTransactionPress} />}
      onSeeAll={onSeeAll}
      emptyState={<EmptyState icon={<TransactionsEmptyIcon size={40} />} title={title} description={emptyText} descriptionGap={0} />}
    />
  )
}
