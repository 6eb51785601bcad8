import * as Haptics from 'expo-haptics'
import { Platform } from 'react-native'
import { logWarning } from './log'

export type Impact = 'light' | 'medium' | 'heavy' | 'soft' | 'rigid'
export type Outcome = 'success' | 'warning' | 'error'

/** Nobody waits for a haptic, and a phone without one misses nothing. */
const play = (haptic: Promise<void>) => void haptic.catch((error) => logWarning('[haptics] not played', error))

export const playImpact = (impact: Impact): void => play(Haptics.impactAsync(impact as Haptics.ImpactFeedbackStyle))

export const playOutcome = (outcome: Outcome): void => play(Haptics.notificationAsync(outcome as Haptics.NotificationFeedbackType))

export const playSelection = (): void => play(Haptics.selectionAsync())

/** Only Android knows this kind, and iPhones play nothing for it. */
export const playLongPress = (): void =>
  play(Platform.OS === 'android' ? Haptics.performAndroidHapticsAsync(Haptics.AndroidHaptics.Long_Press) : Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Medium))
