import { Platform } from 'react-native'

/** Of Android alone; 0 elsewhere. */
export const androidApiLevel = (): number => (Platform.OS === 'android' ? Platform.Version : 0)
