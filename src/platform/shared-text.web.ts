import { played } from './device.web'
import type * as phone from './shared-text'

const sharing = played<{ fails: boolean; shared: string[] }>('textSharing', { fails: false, shared: [] })

export const shareText: typeof phone.shareText = async (text) => {
  if (sharing.fails) throw new Error('Sharing failed')
  sharing.shared = [...sharing.shared, text]
}
