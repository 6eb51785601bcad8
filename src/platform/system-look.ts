import * as SystemUI from 'expo-system-ui'
import { Appearance } from 'react-native'

/** Shows between the app's own pictures, such as while the phone is turned. */
export const setSystemBackground = (color: string): void => void SystemUI.setBackgroundColorAsync(color).catch(() => {})

/** What the system draws for the app, such as its keyboard and prompts, is dark too. */
export const forceDarkAppearance = (): void => Appearance.setColorScheme('dark')
