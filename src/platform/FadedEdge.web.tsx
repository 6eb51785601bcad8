import { View, type ViewStyle } from 'react-native'
import type * as phone from './FadedTop'

export const FadedTop: typeof phone.FadedTop = ({ height, style, children }) => (
  <View style={[style, { maskImage: `linear-gradient(to bottom, transparent, #000 ${height}px)` } as ViewStyle]}>{children}</View>
)
