import { Platform } from 'react-native'
import { Passkey } from 'react-native-passkey'

/** Throws in a build without the ability. */
export const hasPasskeys = (): boolean => Passkey.isSupported()

/** Whose passkey prompt it is; they end differently. */
export const passkeySystem = (): string => Platform.OS
