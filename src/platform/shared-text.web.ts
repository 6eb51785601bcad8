/*
 * Plays text sharing in the browser by adding each text to a record's list. A failure is logged
 * and not thrown, so the caller's promise fulfils either way.
 */
import { played } from './device.web'
import { logLine } from './log'
import type * as phone from './shared-text'

const sharing = played<{ fails: boolean; shared: string[] }>('textSharing', { fails: false, shared: [] })

export const shareText: typeof phone.shareText = async (text) => {
  if (sharing.fails) return logLine('[share] nothing was shared')
  sharing.shared = [...sharing.shared, text]
}
