import { useNavigationContainerRef, useRouter } from 'expo-router'
import { useEffect, useRef } from 'react'
import { hasEverHadToken } from '@/api/client/session-token'
import { stackInFront } from '@/navigation/first-step'
import { useDynamic } from '@/wallet'

/** A step is no place for somebody who is signed out, and the first page may not lie beneath it any more. */
export function useWelcomeAfterSession(): void {
  const router = useRouter()
  const container = useNavigationContainerRef()
  const { auth, sdk } = useDynamic()
  const isSignedIn = Boolean(auth.token)
  // While the service loads anew, the token is only away for a moment.
  const isKnown = sdk.loaded
  // The start itself may have found out that the session is over.
  const wasSignedIn = useRef(isSignedIn || hasEverHadToken())

  useEffect(() => {
    if (!isKnown) return
    if (wasSignedIn.current && !isSignedIn) {
      // The router's own `canDismiss` still tells of the app that has just closed.
      if (stackInFront(container.getRootState()).routes.length > 1) router.dismissAll()
      router.dismissTo('/(auth)')
    }
    wasSignedIn.current = isSignedIn
  }, [container, isKnown, isSignedIn, router])
}
