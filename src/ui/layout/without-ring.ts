import type { ViewStyle } from 'react-native'

/** Browsers let keys scroll what has the focus. A ring around the whole screen would say nothing. */
export const withoutRing: ViewStyle = { outlineStyle: 'solid', outlineWidth: 0 }
