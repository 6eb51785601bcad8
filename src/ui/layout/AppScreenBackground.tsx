/*
 * Puts the children in a view that fills LayoutBackground, in front of its glow.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { LayoutBackground } from './LayoutBackground'

export const AppScreenBackground = ({ children }: { children?: ReactNode }) => (
  <LayoutBackground>
    <View style={{ flex: 1 }}>{children}</View>
  </LayoutBackground>
)
