import { isDevice } from 'expo-device'

/** A simulator has no camera of its own. */
export const isRealDevice = (): boolean => isDevice === true
