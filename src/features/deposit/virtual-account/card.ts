import { StyleSheet } from 'react-native'
import { colors } from '@/ui/tokens'

/** A card on the sheet. */
export const card = StyleSheet.create({
  frame: { width: '100%', padding: 24, borderRadius: 24, overflow: 'hidden', backgroundColor: colors.surface.pressed },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.border10 },
})
