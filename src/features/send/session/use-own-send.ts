import { useCallback, useEffect, useState } from 'react'
import type { SendRecipient } from '@/features/recipients'
import { useSendSessionStore } from './session-store'

/**
 * The send that a page has begun. A pay link may open another one above it, in the same store, and empty that at its end.
 * So the page keeps its own, and hears of the store only what concerns its recipient.
 */
export function useOwnSend() {
  const [send, setSend] = useState(() => {
    const { recipient, flow } = useSendSessionStore.getState()
    return recipient && flow && { recipient, flow }
  })
  const id = send?.recipient.id
  const changeRecipient = useCallback((recipient: SendRecipient) => setSend((now) => (now?.recipient.id === recipient.id ? { ...now, recipient } : now)), [])
  useEffect(() => {
    const stopFollowing = useSendSessionStore.subscribe(({ recipient }, before) => {
      if (recipient && recipient !== before.recipient) changeRecipient(recipient)
    })
    return () => {
      stopFollowing()
      const { recipient, clear } = useSendSessionStore.getState()
      if (recipient?.id === id) clear()
    }
  }, [id, changeRecipient])
  return { send, changeRecipient }
}
