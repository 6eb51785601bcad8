import { useCallback, useState } from 'react'
import type { SendRecipient } from '../recipient'

/** Whose details are on show. The last one stays, to have something to draw while the drawer slides away. */
export function useShownDetails() {
  const [recipient, setRecipient] = useState<SendRecipient>()
  const [open, setOpen] = useState(false)
  const show = useCallback((next: SendRecipient) => {
    setRecipient(next)
    setOpen(true)
  }, [])
  const close = useCallback(() => setOpen(false), [])
  /** A change may come late, when the drawer shows somebody else. */
  const change = useCallback((next: SendRecipient) => setRecipient((shown) => (shown?.id === next.id ? next : shown)), [])
  return { recipient, open, show, close, change }
}
