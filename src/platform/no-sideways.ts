import type { ViewStyle } from 'react-native'

/** What a page shows beyond its sides never moves the page. Phones hold to that by themselves. */
export const noSideways: ViewStyle = {}
