import { isAvailableAsync, shareAsync } from 'expo-sharing'

export type SharedFile = {
  mimeType: string
  /** What iOS calls the type. */
  UTI: string
  dialogTitle: string
}

export const canShareFiles = (): Promise<boolean> => isAvailableAsync()

/** Done once the system's sheet has gone, whatever was chosen there. */
export const shareFile = (address: string, file: SharedFile): Promise<void> => shareAsync(address, file)
