import type { ScrollViewProps } from 'react-native'

/** Properties of a scroll view that closes the keyboard once a finger drags it. */
export const closesKeyboardOnDrag: Pick<ScrollViewProps, 'keyboardDismissMode' | 'onTouchMove'> = { keyboardDismissMode: 'on-drag' }
