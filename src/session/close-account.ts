import { deleteUser } from '@/api'
import { dynamicClient } from '@/wallet'
import { forgetPasscode } from './device-passcode'
import { countCleanUps } from './session-end'
import { performSignOut } from './sign-out'

/** Nothing changes unless the backend agrees. Once it has, a failed log-out keeps nothing on the device. */
export async function performCloseAccount(): Promise<void> {
  const before = countCleanUps()
  const hasEnded = () => countCleanUps() !== before
  await deleteUser()
  // With the account its session goes, and another call may hear of that first.
  if (!hasEnded()) await performSignOut().catch(() => {})
  // The next person has a passcode of their own.
  if (!hasEnded() || !dynamicClient.auth.token) await forgetPasscode()
}
