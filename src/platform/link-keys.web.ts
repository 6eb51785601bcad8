import type { KeyboardEvent } from 'react'
import type * as phone from './link-keys'

export const linkKeys: typeof phone.linkKeys = (open) => ({
  tabIndex: 0,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter') return
    // A row around the words would take the key for its own.
    event.stopPropagation()
    open()
  },
})
