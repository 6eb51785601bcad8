import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'

export type FadedTopProps = {
  /** Over so many points what scrolls away fades out. */
  height: number
  style?: ViewStyle
  children: ReactNode
}

/** For scrolling content under something fixed, which would otherwise cut letters in half. */
export const FadedTop = ({ height, style, children }: FadedTopProps) => (
  <MaskedView
    style={style}
    maskElement={
      <View style={{ flex: 1 }}>
        <LinearGradient colors={['transparent', '#000']} style={{ height }} />
        <View style={{ flex: 1, backgroundColor: '#000' }} />
      </View>
    }
  >
    {children}
  </MaskedView>
)
