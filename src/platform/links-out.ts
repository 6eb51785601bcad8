import { Linking } from 'react-native'

/** Hands an address to whatever app opens it; fails if there is none. */
export const openAddress = async (address: string): Promise<void> => void (await Linking.openURL(address))

/** The app's own page in the system's settings. */
export const openAppSettings = (): Promise<void> => Linking.openSettings()
