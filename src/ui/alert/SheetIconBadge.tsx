/*
 * Draws a coloured circle with an icon in its middle, lightened in one of two ways: by a pale
 * layer over the whole circle, or by a glow inside its rim.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Overlay } from '../Overlay'

/** The size of the icon in every badge. */
export const SHEET_ICON_INNER_SIZE = 36

type SheetIconBadgeProps = {
  backgroundColor: string
  children?: ReactNode
  /** Lightens the rim instead of the whole badge. */
  inset?: boolean
  /**
   * Has an effect only together with `inset`.
   */
  insetOpacity?: number
}

/**
 * The sheen comes before the children, so it tints the ground and not the icon.
 */
export function SheetIconBadge({ backgroundColor, children, inset = false, insetOpacity = 0.26 }: SheetIconBadgeProps) {
  return (
    <View style={[styles.badge, { backgroundColor }, inset && { boxShadow: `inset 0px 0px 34px rgba(255, 255, 255, ${insetOpacity})` }]}>
      {!inset && <Overlay style={styles.sheen} />}
      {children}
    </View>
  )
}

/**
 * A radius of 36 is half of 72, which makes the square a circle.
 */
const styles = StyleSheet.create({
  badge: { width: 72, height: 72, borderRadius: 36, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  sheen: { borderRadius: 36, backgroundColor: 'rgba(255, 255, 255, 0.46)', opacity: 0.35 },
})
