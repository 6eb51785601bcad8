import type { ViewProps } from 'react-native'

type Activation = ViewProps & { onClick?: (event: { nativeEvent: object }) => void }

/** Properties that bring a view the presses that come from no finger: a screen reader's, a hardware key's. */
export const activation = (press: () => void): Activation => ({
  accessible: true,
  focusable: true,
  onAccessibilityTap: press,
  onClick: (event) => {
    if (!('pointerType' in event.nativeEvent)) press()
  },
})
