import type { ViewStyle } from 'react-native'

/** The frame of the scanner and the person's own code stand at the same place, so that they meet when the tabs change. */
export const QR_FOCAL_SIZE = 221
export const QR_FOCAL_TOP = 130
export const QR_FOCAL_GAP = 20
export const QR_CONTENT_WIDTH = 279

export const focalColumn: ViewStyle = { flex: 1, alignItems: 'center', paddingHorizontal: 16, paddingBottom: 16 }

/** Shrinks where the screen is too low. */
export const focalSpace = (height: number): ViewStyle => ({ height, flexShrink: 1 })

/** Equally high on both tabs, whatever stands in it. */
export const focalTexts: ViewStyle = { width: QR_CONTENT_WIDTH, maxWidth: '100%', minHeight: 80, marginTop: QR_FOCAL_GAP, gap: 8 }
