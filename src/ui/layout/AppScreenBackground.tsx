import type { ReactNode } from 'react'
import { View } from 'react-native'
import { LAYOUT_GLOW_SURFACE } from './glow-gradient'
import { LayoutGlow } from './LayoutGlow'

export function AppScreenBackground({ children }: { children?: ReactNode }) {
  return (
    <View style={{ flex: 1, backgroundColor: LAYOUT_GLOW_SURFACE }}>
      <LayoutGlow />
      <View style={{ flex: 1 }}>{children}</View>
    </View>
  )
}
