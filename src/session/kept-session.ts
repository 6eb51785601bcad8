import { logWarning } from '@/platform/log'
import { dynamicClient, logoutDynamic, markOwnLogout } from '@/wallet'
import { keptSessionKnown } from '@/wallet/sdk-ready'
import { mayChoosePasscode } from './passcode-right'

const TRY_AGAIN_AFTER_MS = 3000

let ending: Promise<void> | undefined

/**
 * Ends a session whose owner has no passcode here, such as one that the service has brought over from an earlier
 * installation: whoever holds the phone could choose a new one. Waits as long as it takes, and never fails.
 */
export const endKeptSession = (): Promise<void> => (ending ??= end().finally(() => (ending = undefined)))

async function end(): Promise<void> {
  const { auth, sdk } = dynamicClient
  // While the service loads anew, the token may be away for a moment.
  while (!mayChoosePasscode() && (auth.token || !sdk.loaded)) {
    await keptSessionKnown()
    if (!auth.token) continue
    markOwnLogout()
    await logoutDynamic().catch((error) => logWarning('[session] it does not end', error))
    if (auth.token) await new Promise((resolve) => setTimeout(resolve, TRY_AGAIN_AFTER_MS))
  }
}
