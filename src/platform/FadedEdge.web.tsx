/*
 * Fades content out towards one edge with a CSS mask that is opaque from `height` pixels on.
 */
import { View, type ViewStyle } from 'react-native'
import type * as phone from './FadedEdge'

export const FadedEdge: typeof phone.FadedEdge = ({ edge = 'top', height, style, children }) => (
  <View style={[style, { maskImage: `linear-gradient(to ${edge === 'top' ? 'bottom' : 'top'}, transparent, #000 ${height}px)` } as ViewStyle]}>{children}</View>
)
