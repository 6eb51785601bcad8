import * as SplashScreen from 'expo-splash-screen'

/** The system's own picture stays until the app says so. */
export const holdNativeSplash = (): void => void SplashScreen.preventAutoHideAsync().catch(() => {})

export const hideNativeSplash = (): void => void SplashScreen.hideAsync().catch(() => {})
