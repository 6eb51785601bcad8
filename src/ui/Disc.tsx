/*
 * Draws a circle of fixed size, which does not shrink in a row, with its children in the middle.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'

/**
 * A border colour alone brings a border of 1; a given width wins, even 0.
 */
type DiscProps = { size: number; color: string; borderColor?: string; borderWidth?: number; children?: ReactNode }

/** A round ground for an icon or for initials. */
export const Disc = ({ size, color, borderColor, borderWidth = borderColor ? 1 : 0, children }: DiscProps) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: size / 2,
      flexShrink: 0,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: color,
      borderWidth,
      borderColor,
    }}
  >
    {children}
  </View>
)
