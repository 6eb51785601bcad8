import type { TextStyle } from 'react-native'

/** Teaches a text to shrink to its line where `adjustsFontSizeToFit` asks for it, at most to `minimumFontScale`. Phones know how. */
export const shrinkingToFit = <T,>(text: T): T => text

/** The style of a text field that lies over such a text in the same box, so that its caret stands where the text shows it. */
export const asShrunkBelow: TextStyle = {}
