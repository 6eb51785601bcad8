/*
 * Passes both wishes on without waiting and swallows failures. Capture stays blocked until each
 * key that prevented it has been allowed again.
 */
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture'

export const preventScreenCapture = (key: string): void => void preventScreenCaptureAsync(key).catch(() => {})

export const allowScreenCapture = (key: string): void => void allowScreenCaptureAsync(key).catch(() => {})
