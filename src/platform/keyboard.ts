import { Keyboard } from 'react-native'

/** `top` is its upper edge in the window, infinitely far down while it is hidden. */
export type KeyboardNow = { shown: boolean; height: number; top: number }

/** The measures of a shown keyboard may be missing. */
export function keyboardNow(): KeyboardNow {
  const frame = Keyboard.metrics()
  return { shown: Keyboard.isVisible(), height: frame?.height ?? 0, top: frame?.screenY ?? Infinity }
}

/** Tells when the keyboard has come up, changed its height, or gone. */
export function onKeyboardChange(listener: () => void): () => void {
  const subscriptions = [Keyboard.addListener('keyboardDidShow', listener), Keyboard.addListener('keyboardDidHide', listener)]
  return () => subscriptions.forEach((subscription) => subscription.remove())
}

export const hideKeyboard = (): void => Keyboard.dismiss()
