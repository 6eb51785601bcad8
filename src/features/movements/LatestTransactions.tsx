import { memo } from 'react'
import { View } from 'react-native'
import { TransactionsEmptyIcon } from '@/icons'
import { EmptyState, TouchShield } from '@/ui'
import { ListSection } from './ListSection'
import { MissingMovementsLine, type MissingMovements } from './MissingMovementsLine'
import type { TransactionRowModel } from './row-model'
import { TRANSACTION_ROW_HEIGHT, TransactionRow } from './TransactionRow'
import { TransactionRowSkeleton } from './TransactionSkeletons'

type PressRow = (id: string) => void

type LatestTransactionsProps = {
  title: string
  emptyText: string
  /** None while they are unknown. */
  rows?: readonly TransactionRowModel[]
  /** There may be others than these. The place of the third says so. */
  missing?: MissingMovements
  onSeeAll?: () => void
  /** Should stay the same function while nothing changes: a new one draws every row again. */
  onTransactionPress: PressRow
}

const PLACES = [0, 1, 2]
const LAST_PLACE = 2

const Row = memo(function Row({ row, onPress }: { row: TransactionRowModel; onPress: PressRow }) {
  return <TransactionRow transaction={row} onPress={() => onPress(row.id)} />
})

/** The few that a page shows among other things. */
export function LatestTransactions({ title, emptyText, rows, missing, onSeeAll, onTransactionPress }: LatestTransactionsProps) {
  const drawPlace = (place: number) => {
    if (missing && place === LAST_PLACE) {
      return (
        <View style={missingLayout}>
          <MissingMovementsLine missing={missing} />
        </View>
      )
    }
    const row = rows?.[place]
    return row ? <Row row={row} onPress={onTransactionPress} /> : <TransactionRowSkeleton />
  }
  return (
    <View>
      <ListSection
        title={title}
        data={rows && !missing ? [...rows.keys()] : PLACES}
        keyExtractor={(place) => rows?.[place]?.id ?? String(place)}
        renderItem={drawPlace}
        onSeeAll={rows && onSeeAll}
        emptyState={<EmptyState icon={<TransactionsEmptyIcon size={40} />} title={title} description={emptyText} descriptionGap={0} />}
      />
      <TouchShield since={missing ? null : 'complete'} />
    </View>
  )
}

const missingLayout = { height: TRANSACTION_ROW_HEIGHT, justifyContent: 'center', paddingHorizontal: 12, overflow: 'hidden' } as const
