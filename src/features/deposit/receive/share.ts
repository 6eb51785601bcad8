import { logLine } from '@/platform/log'
import { shareText } from '@/platform/shared-text'

/** Whoever turns back in the share sheet, or finds none, is where they were. */
export const share = (text: string): Promise<void> => shareText(text).catch((error) => logLine('[deposit] nothing was shared', error))
