import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Overlay } from '@/ui'
import { colors } from '@/ui/tokens'

const COLORS = {
  error: [colors.accent.red, 'rgba(120, 24, 18, 0.55)', 'rgba(0, 0, 0, 0)'],
  warning: [colors.accent.yellow, 'rgba(120, 90, 8, 0.55)', 'rgba(0, 0, 0, 0)'],
} as const

export type KycTint = keyof typeof COLORS

/** Says at a glance that something went wrong, or is still to do. */
export const KycScreenTint = ({ tint }: { tint: KycTint }) => (
  <Overlay>
    <LinearGradient colors={COLORS[tint]} locations={[0, 0.32, 0.72]} style={StyleSheet.absoluteFill} />
  </Overlay>
)
