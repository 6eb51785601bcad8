/*
 * Placeholders for the list of movements while it loads, built on the real row's layout and the
 * real list section so that both take the same space.
 */
import { View } from 'react-native'
import { Skeleton } from '@/ui'
import { ListSection } from './ListSection'
import { transactionRowLayout } from './TransactionRow'

export const TransactionRowSkeleton = () => (
  <View style={transactionRowLayout}>
    <Skeleton width={40} height={40} radius={20} />
    <View style={{ flex: 1, gap: 8 }}>
      <Skeleton width={132} height={15} radius={7} />
      <Skeleton width={84} height={12} radius={6} />
    </View>
    <Skeleton width={64} height={15} radius={7} />
  </View>
)

/**
 * The numbers serve only as list keys, so they must differ.
 */
const EIGHT = [1, 2, 3, 4, 5, 6, 7, 8]

export const GroupedTransactionsSkeleton = () => (
  <View style={{ paddingTop: 16 }}>
    <ListSection data={EIGHT} keyExtractor={String} renderItem={() => <TransactionRowSkeleton />} />
  </View>
)
