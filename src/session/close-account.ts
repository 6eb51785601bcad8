import { deleteUser } from '@/api'
import { SignedOutError } from '@/api/client/api-error'
import { dynamicClient } from '@/wallet'
import { forgetPasscode } from './device-passcode'
import { performSignOut } from './sign-out'

/** Nothing changes if the backend refuses. Once it has agreed, a failed log-out keeps nothing on the device. */
export async function performCloseAccount(): Promise<void> {
  try {
    await deleteUser()
    await performSignOut().catch(() => {})
  } catch (error) {
    // With the account its session is gone, and another call may hear of that first. The next person has a passcode of their own.
    if (!(error instanceof SignedOutError) || dynamicClient.auth.token) throw error
  }
  await forgetPasscode()
}
