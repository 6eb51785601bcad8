import type { Insets, ViewStyle } from 'react-native'

type TouchArea = { hitSlop?: number | Insets; style?: ViewStyle }

/** Properties that let a finger miss a pressable by some points and still press it. */
export const touchArea = (by: number | Required<Insets>): TouchArea => ({ hitSlop: by })
