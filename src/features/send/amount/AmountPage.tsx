import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors } from '@/ui/tokens'
import { SendAmountHeader, type SendAmountHeaderProps } from './SendAmountHeader'

/** The header over whatever the step has to show. */
export function AmountPage({ children, ...header }: SendAmountHeaderProps & { children: ReactNode }) {
  const { top, left, right } = useSafeAreaInsets()
  return (
    <View style={{ flex: 1, backgroundColor: colors.surface.primary, paddingTop: top, paddingLeft: left, paddingRight: right }}>
      <SendAmountHeader {...header} />
      {children}
    </View>
  )
}
