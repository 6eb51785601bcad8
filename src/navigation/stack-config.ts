/*
 * Options for a stack without headers, whose clear pages slide in from the right.
 */
import type { NativeStackNavigationOptions } from 'expo-router'

export const stackConfig: NativeStackNavigationOptions = {
  headerShown: false,
  contentStyle: { backgroundColor: 'transparent' },
  animation: 'slide_from_right',
  gestureEnabled: true,
}
