import type { ViewStyle } from 'react-native'

/** Headers and footers that lie over the content. */
export const floating = {
  position: 'absolute',
  left: 0,
  right: 0,
  zIndex: 10,
  // Next to nothing, but enough to take the touches.
  backgroundColor: 'rgba(0, 0, 0, 0.004)',
} as const satisfies ViewStyle
