import { useEffect, useState } from 'react'
import { dynamicClient } from '@/wallet'
import { keptSessionKnown } from '@/wallet/sdk-ready'
import { loadIfNeeded } from '@/wallet/service-load'

/** It may only be loading anew. */
const SILENT_AFTER_MS = 2000
const LOOK_EVERY_MS = 10_000

/** Until the service has loaded, nobody knows who was signed in here, and nobody can log in or sign up. */
export function useAwaitedService(): { isAwaited: boolean; isSilent: boolean } {
  const [isAwaited, setAwaited] = useState(!dynamicClient.sdk.loaded)
  const [isSilent, setSilent] = useState(false)
  useEffect(() => {
    if (!isAwaited) return
    void keptSessionKnown().then(() => setAwaited(false))
    const silence = setTimeout(() => setSilent(true), SILENT_AFTER_MS)
    const looks = setInterval(loadIfNeeded, LOOK_EVERY_MS)
    return () => {
      clearTimeout(silence)
      clearInterval(looks)
    }
  }, [isAwaited])
  return { isAwaited, isSilent: isAwaited && isSilent }
}
