/*
 * Plays file sharing in the browser: the address is only added to a list in the `fileSharing`
 * record, whose flags also decide whether sharing is offered or throws.
 */
import { played } from './device.web'
import type * as phone from './shared-files'

const sharing = played<{ isAvailable: boolean; fails: boolean; shared: string[] }>('fileSharing', { isAvailable: true, fails: false, shared: [] })

export const canShareFiles: typeof phone.canShareFiles = async () => sharing.isAvailable

export const shareFile: typeof phone.shareFile = async (address) => {
  if (sharing.fails) throw new Error('Sharing failed')
  sharing.shared = [...sharing.shared, address]
}
