/*
 * Draws the top of the details sheet: icon, title and time, then the amount with an optional
 * second one below it. The texts arrive ready formatted; the row gives only the title, the icon
 * and the status. All of it lies inside the drag handle.
 */
import { View } from 'react-native'
import { Text } from '@/ui'
import { AppHeaderCloseButton } from '@/ui/header-buttons'
import { SheetDragHandle } from '@/ui/sheet/SheetDragHandle'
import { typographyStyles } from '@/ui/tokens'
import { TransactionIcon } from '../icons'
import type { TransactionRowModel } from '../row-model'

type DetailsHeaderProps = {
  row: TransactionRowModel
  when: string
  amount: string
  second: string | null
  onClose: () => void
}

export function DetailsHeader({ row, when, amount, second, onClose }: DetailsHeaderProps) {
  // Either status strikes the amount through; any other leaves it plain.
  const isStopped = row.status === 'failed' || row.status === 'refunded'
  // The close button is positioned outside the flow, so the icon and title stay centred over the
  // full width, and its `zIndex` keeps it above them.
  return (
    <SheetDragHandle>
      <View style={{ padding: 16, gap: 16 }}>
        <View style={{ position: 'absolute', top: 16, left: 16, zIndex: 1 }}>
          <AppHeaderCloseButton tone="pressed" onPress={onClose} />
        </View>
        <View style={{ alignItems: 'center', gap: 12 }}>
          <TransactionIcon transaction={row} size={56} />
          <View style={{ alignItems: 'center' }}>
            <Text {...typographyStyles.bodyEmphasized} color="$textPrimary" textAlign="center">
              {row.title}
            </Text>
            <Text {...typographyStyles.footnoteRegular} color="$textSecondary" textAlign="center">
              {when}
            </Text>
          </View>
        </View>
        <View>
          <Text {...typographyStyles.xlTitleEmphasized} color="$textPrimary" textAlign="center" textDecorationLine={isStopped ? 'line-through' : 'none'}>
            {amount}
          </Text>
          {second ? (
            <Text {...typographyStyles.subheadlineMedium} color="$textSecondary" textAlign="center">
              {second}
            </Text>
          ) : null}
        </View>
      </View>
    </SheetDragHandle>
  )
}
