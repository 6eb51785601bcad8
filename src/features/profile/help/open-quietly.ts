import { openAddress } from '@/platform/links-out'
import { logLine } from '@/platform/log'

/** Where no app takes an address, the page stays as it is. */
export const quietly = (opening: Promise<void>): Promise<void> => opening.catch((error) => logLine('[help] nothing opened', error))

export const openQuietly = (address: string): void => void quietly(openAddress(address))
