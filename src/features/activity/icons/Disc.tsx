/*
 * Draws a circle with its children centred. It keeps its size in a tight row, and has a border
 * only when `borderColor` is given.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'

export const Disc = ({ size, color, borderColor, children }: { size: number; color: string; borderColor?: string; children?: ReactNode }) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: size / 2,
      flexShrink: 0,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: color,
      borderWidth: borderColor ? 1 : 0,
      borderColor,
    }}
  >
    {children}
  </View>
)
