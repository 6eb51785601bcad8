import type { ViewStyle } from 'react-native'

type TouchArea = { hitSlop?: number; style?: ViewStyle }

/** Properties that let a finger miss a pressable by some points and still press it. */
export const touchArea = (by: number): TouchArea => ({ hitSlop: by })
