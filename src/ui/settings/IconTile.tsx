/*
 * Draws a coloured square with its content centred and clipped to the corners: an icon at half the
 * side, or the children when no icon is given.
 */
import type { ReactNode } from 'react'
import { View, type ColorValue } from 'react-native'
import type { IconComponent } from '@/icons'
import { colors } from '../tokens/palette'

/**
 * Corner radius by tile size. Any size without an entry gets square corners.
 */
const RADII: Record<number, number> = { 40: 15, 56: 18 }

type IconTileProps = {
  size?: number
  backgroundColor: ColorValue
  /** Drawn in white, half as large as the tile. */
  Icon?: IconComponent
  /** In place of an icon. */
  children?: ReactNode
}

export const IconTile = ({ size = 40, backgroundColor, Icon, children }: IconTileProps) => (
  <View
    style={{
      width: size,
      height: size,
      borderRadius: RADII[size] ?? 0,
      overflow: 'hidden',
      flexShrink: 0,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor,
    }}
  >
    {Icon ? <Icon size={size / 2} color={colors.text.primary} /> : children}
  </View>
)
