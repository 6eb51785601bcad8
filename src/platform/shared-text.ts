import { Share } from 'react-native'
import { logLine } from './log'

/** Opens the system's share sheet. Done once it has gone: whoever turns back there, or finds none, is where they were. */
export const shareText = (text: string): Promise<void> =>
  Share.share({ message: text }).then(
    () => {},
    (error) => logLine('[share] nothing was shared', error),
  )
