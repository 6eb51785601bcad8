/*
 * Fills its space with the glow's surface colour and draws first the glow, then the children over
 * it.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { LAYOUT_GLOW_SURFACE } from './glow-gradient'
import { LayoutGlow } from './LayoutGlow'

/** Stands behind the whole app. */
export function LayoutBackground({ children }: { children?: ReactNode }) {
  // Without a `scrollY` the glow stays still.
  return (
    <View style={{ flex: 1, backgroundColor: LAYOUT_GLOW_SURFACE }}>
      <LayoutGlow />
      {children}
    </View>
  )
}
