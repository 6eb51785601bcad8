import { Share } from 'react-native'

/** Opens the system's share sheet. Done once it has gone, whatever was chosen there. */
export const shareText = async (text: string): Promise<void> => void (await Share.share({ message: text }))
