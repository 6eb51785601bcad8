/*
 * Draws a rounded card of full width around its children, and a hairline for use as a divider.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { colors } from '@/ui/tokens'

/**
 * `inset` pads all four sides, while `gap` lies only between the children and adds nothing at the
 * edges.
 */
type AccountCardProps = { inset: 16 | 24; gap: number; children: ReactNode }

/** Lies on the sheet and cuts off what slides through it. */
export const AccountCard = ({ inset, gap, children }: AccountCardProps) => <View style={[styles.card, { padding: inset, gap }]}>{children}</View>

export const CardLine = () => <View style={styles.line} />

const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 24, overflow: 'hidden', backgroundColor: colors.surface.pressed },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.border10 },
})
