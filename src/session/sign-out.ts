import { endsWithin } from '@/platform/ends-within'
import { logWarning } from '@/platform/log'
import { dismissKeyboard } from '@/ui/dismiss-keyboard'
import { dynamicClient, hideDynamicUiForLogout, logoutDynamic, markOwnLogout } from '@/wallet'
import { reconcilePasscodeOwner } from './device-passcode'
import { cleanUpSession, countCleanUps } from './session-end'

const LOGOUT_TIMEOUT_MS = 8000
const STORAGE_TIMEOUT_MS = 1500

/** The passcode and the biometric choice stay: they are the device's, for when the person comes back. */
export async function performSignOut(): Promise<void> {
  const before = countCleanUps()
  const hasEnded = () => countCleanUps() !== before
  markOwnLogout()
  await prepare('dismissKeyboard', dismissKeyboard)
  await prepare('hideDynamicUi', hideDynamicUiForLogout)
  const userId = dynamicClient.auth.authenticatedUser?.userId
  // A storage that never answers must not keep anybody signed in.
  if (userId) await prepare('reconcilePasscodeOwner', () => endsWithin(STORAGE_TIMEOUT_MS, reconcilePasscodeOwner(userId)))

  // The session may have ended by itself, and somebody else may have signed in since.
  if (hasEnded()) return
  const cleanUp = () => void (hasEnded() || cleanUpSession())
  const start = Date.now()
  const logout = logoutDynamic()
  if (await endsWithin(LOGOUT_TIMEOUT_MS, logout)) return cleanUp()

  logWarning('[auth] Dynamic logout timed out', { isSignedIn: Boolean(dynamicClient.auth.token) })
  logout.then(
    () => {
      logWarning('[auth] Dynamic logout landed late', Date.now() - start)
      cleanUp()
    },
    () => {},
  )
  throw new Error('logout timed out')
}

async function prepare(name: string, step: () => unknown): Promise<void> {
  try {
    await step()
  } catch (error) {
    logWarning(`[auth] sign-out cleanup failed: ${name}`, error)
  }
}
