import { memo, useMemo } from 'react'
import { View } from 'react-native'
import { Text } from '@/ui'
import { typographyStyles } from '@/ui/tokens'
import type { TransactionDayGroup } from './day-groups'
import { transactionListItems, type TransactionListItem } from './list-items'
import { listCard } from './ListSection'
import type { TransactionRowModel } from './row-model'
import { TransactionRow } from './TransactionRow'

type PressTransaction = (transaction: TransactionRowModel) => void

const Line = memo(function Line({ item, onPress }: { item: TransactionListItem; onPress: PressTransaction }) {
  if (item.is === 'day') {
    return (
      <Text {...typographyStyles.footnoteRegular} color="$textTertiary" marginTop={16} marginBottom={8} marginHorizontal={16} role="heading">
        {item.dateLabel}
      </Text>
    )
  }
  const { transaction, isFirst, isLast } = item
  const top = isFirst && { borderTopLeftRadius: 24, borderTopRightRadius: 24, paddingTop: 4 }
  const bottom = isLast && { borderBottomLeftRadius: 24, borderBottomRightRadius: 24, paddingBottom: 4 }
  return (
    <View style={[listCard, { paddingHorizontal: 4 }, top, bottom]}>
      <TransactionRow transaction={transaction} onPress={() => onPress(transaction)} />
    </View>
  )
})

/** Lines of one shape are equally high, so the list knows where each begins before it is drawn. */
const shapeOf = (item: TransactionListItem) => (item.is === 'day' ? 'day' : `movement ${item.isFirst} ${item.isLast}`)

/**
 * The days as the `list` of an `AppScreenShell`, which mounts only the rows in sight.
 * `onPressTransaction` must stay the same function while nothing changes: a new one draws every row again.
 */
export function useTransactionsList(groups: readonly TransactionDayGroup[], onPressTransaction: PressTransaction) {
  return useMemo(
    () => ({
      data: transactionListItems(groups),
      keyExtractor: ({ key }: TransactionListItem) => key,
      getItemType: shapeOf,
      renderItem: ({ item }: { item: TransactionListItem }) => <Line item={item} onPress={onPressTransaction} />,
    }),
    [groups, onPressTransaction],
  )
}

/** The same days all at once, for a place within other content. */
export function GroupedTransactionsList({ groups, onPressTransaction }: { groups: readonly TransactionDayGroup[]; onPressTransaction: PressTransaction }) {
  return (
    <View>
      {transactionListItems(groups).map((item) => (
        <Line key={item.key} item={item} onPress={onPressTransaction} />
      ))}
    </View>
  )
}
