import { getStringAsync, setStringAsync } from 'expo-clipboard'

/** Fails where the system or the person refuses. */
export const readClipboard = (): Promise<string> => getStringAsync()

export async function writeClipboard(text: string): Promise<void> {
  // A browser refuses without failing.
  if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text')
}
