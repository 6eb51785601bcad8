import { logWarning } from '@/platform/log'
import { dynamicClient, hasTriedToSignIn, logoutDynamic, markOwnLogout } from '@/wallet'
import { keptSessionKnown } from '@/wallet/sdk-ready'

const TRY_AGAIN_AFTER_MS = 3000

/**
 * Ends a session that the service has brought over from an earlier installation. Its owner's passcode is gone, so
 * whoever holds the phone could choose a new one. Waits as long as it takes, and never fails.
 */
export async function endKeptSession(): Promise<void> {
  const { auth, sdk } = dynamicClient
  // While the service loads anew, the token may be away for a moment.
  while (!hasTriedToSignIn() && (auth.token || !sdk.loaded)) {
    await keptSessionKnown()
    if (!auth.token) continue
    markOwnLogout()
    await logoutDynamic().catch((error) => logWarning('[fresh-install] the session does not end', error))
    if (auth.token) await new Promise((resolve) => setTimeout(resolve, TRY_AGAIN_AFTER_MS))
  }
}
