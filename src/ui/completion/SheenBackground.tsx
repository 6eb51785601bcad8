import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { LayoutGlow } from '../layout/LayoutGlow'
import { Overlay } from '../Overlay'
import { colors } from '../tokens/palette'

/** The app's glow under a white sheen, behind a success. Children take the glow's place. */
export const SheenBackground = ({ children = <LayoutGlow /> }: { children?: ReactNode }) => (
  <Overlay style={{ backgroundColor: colors.surface.primary }}>
    {children}
    <LinearGradient colors={['rgba(255, 255, 255, 0.2)', 'rgba(255, 255, 255, 0)']} locations={[0, 0.3639]} style={StyleSheet.absoluteFill} />
  </Overlay>
)
