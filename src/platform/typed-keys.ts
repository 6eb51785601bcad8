import type { View } from 'react-native'

/** Digits and "Backspace" from a computer's keyboard, for the keypad that people see. On a phone a keypad has only its own keys. */
export const onTypedKey = (_keypad: View | null, _press: (key: string) => void): (() => void) | undefined => undefined
