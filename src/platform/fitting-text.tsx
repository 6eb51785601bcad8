/** Teaches a text to shrink to its line where `adjustsFontSizeToFit` asks for it, at most to `minimumFontScale`. Phones know how. */
export const shrinkingToFit = <T,>(text: T): T => text
