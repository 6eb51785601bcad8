import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'

export type FadedEdgeProps = {
  edge?: 'top' | 'bottom'
  /** Over so many points what scrolls away fades out. */
  height: number
  style?: ViewStyle
  children: ReactNode
}

/** For scrolling content beside something fixed, which would otherwise cut letters in half. */
export const FadedEdge = ({ edge = 'top', height, style, children }: FadedEdgeProps) => (
  <MaskedView
    style={style}
    maskElement={
      <View style={{ flex: 1, flexDirection: edge === 'top' ? 'column' : 'column-reverse' }}>
        <LinearGradient colors={edge === 'top' ? ['transparent', '#000'] : ['#000', 'transparent']} style={{ height }} />
        <View style={{ flex: 1, backgroundColor: '#000' }} />
      </View>
    }
  >
    {children}
  </MaskedView>
)
