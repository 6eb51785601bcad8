import { deleteUser } from '@/api'
import { ApiError, isUnauthorized, SignedOutError } from '@/api/client/api-error'
import { dynamicClient } from '@/wallet'
import { forgetPasscode } from './device-passcode'
import { countCleanUps } from './session-end'
import { performSignOut } from './sign-out'

/** Nothing changes if the backend refuses. Once it has agreed, a failed log-out keeps nothing on the device. */
export async function performCloseAccount(): Promise<void> {
  const before = countCleanUps()
  const hasEnded = () => countCleanUps() !== before
  try {
    await deleteUser()
  } catch (error) {
    // Either the backend has said no, or the session was over before it could be asked.
    const isOpen = error instanceof SignedOutError || (error instanceof ApiError && !isUnauthorized(error))
    // Otherwise nobody knows. With the account its session goes, so one that has ended meanwhile counts as the answer.
    if (isOpen || !hasEnded()) throw error
  }
  if (!hasEnded()) await performSignOut().catch(() => {})
  // The next person has a passcode of their own.
  if (!hasEnded() || !dynamicClient.auth.token) await forgetPasscode()
}
