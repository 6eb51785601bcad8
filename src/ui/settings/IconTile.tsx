import type { ReactNode } from 'react'
import { View, type ColorValue } from 'react-native'

const RADII: Record<number, number> = { 40: 15, 56: 18 }

export const IconTile = ({ size = 40, backgroundColor, children }: { size?: number; backgroundColor: ColorValue; children?: ReactNode }) => (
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
    {children}
  </View>
)
