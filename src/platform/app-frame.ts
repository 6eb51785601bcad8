import type { ViewStyle } from 'react-native'

/** In a wide browser window the app stands in the middle and is no wider than this. */
export const WEB_MAX_APP_WIDTH = 500

/** The width that the app gets of a window. */
export const frameWidth = (windowWidth: number): number => windowWidth

/** Of what shines behind a page. A phone's screen is as wide as the app. */
export const softSides: ViewStyle = {}
