import type { ViewStyle } from 'react-native'

/** Of a form that leaves so much free below the field that has the focus. On phones typing scrolls nothing. */
export const roomWhileTyping = (_below: number): ViewStyle => ({})
