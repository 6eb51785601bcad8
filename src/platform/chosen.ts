import type { View } from 'react-native'

/** Tells screen readers whether a button is the chosen one of several. */
export const chosen = (isChosen?: boolean): object => ({ 'aria-selected': isChosen })

/** The same for a row of buttons that tells it by itself on phones, and nowhere else. */
export const tellChosen = (_row: View | null, _index: number): void => {}
