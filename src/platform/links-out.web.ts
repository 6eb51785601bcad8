import { played } from './device.web'
import type * as phone from './links-out'

const links = played<{ hasMailApp: boolean; hasBrowser: boolean; opened: string[] }>('linksOut', { hasMailApp: true, hasBrowser: true, opened: [] })

/** Only noted: the page beside the app would take the focus from it. */
export const openAddress: typeof phone.openAddress = async (address) => {
  if (!(address.startsWith('mailto:') ? links.hasMailApp : links.hasBrowser)) throw new Error(`No app opens ${address}`)
  links.opened = [...links.opened, address]
}

export const openAppSettings: typeof phone.openAppSettings = () => openAddress('settings')
