import { StyleSheet, View, type ViewProps } from 'react-native'

/** Covers its parent. Touches pass through to what lies below unless it is interactive. */
export function Overlay({ interactive = false, style, ...rest }: ViewProps & { interactive?: boolean }) {
  return <View pointerEvents={interactive ? 'auto' : 'none'} {...rest} style={[StyleSheet.absoluteFill, interactive && { zIndex: 1 }, style]} />
}
