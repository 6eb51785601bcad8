import { getStringAsync, setStringAsync } from 'expo-clipboard'

/** Fails where the system or the person refuses. */
export const readClipboard = (): Promise<string> => getStringAsync()

export const writeClipboard = async (text: string): Promise<void> => void (await setStringAsync(text))
