import type { ViewStyle } from 'react-native'

/** What is invisible takes no touch. */
export const outOfReach: ViewStyle = { pointerEvents: 'none' }

export const withinReach: ViewStyle = { pointerEvents: 'auto' }
