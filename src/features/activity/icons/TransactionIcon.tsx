/*
 * Draws a transparent circle that takes up the room of an icon, 40 wide by default.
 */
import { View } from 'react-native'
import { colors } from '@/ui/tokens'
import type { TransactionRowModel } from '../row-model'

export function TransactionIcon({ size = 40 }: { transaction: TransactionRowModel; size?: number }) {
  return <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: colors.surface.transparent }} />
}
