import { ActivityIndicator, StyleSheet } from 'react-native'
import { colors } from '@/ui/tokens'

/** In the middle of its parent. */
export const Spinner = () => <ActivityIndicator role="progressbar" color={colors.text.primary} style={StyleSheet.absoluteFill} />
