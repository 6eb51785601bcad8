import { deleteUser } from '@/api'
import { forgetPasscode } from './device-passcode'
import { performSignOut } from './sign-out'

/** Nothing changes if the backend refuses. Once it has agreed, a failed log-out keeps nothing on the device. */
export async function performCloseAccount(): Promise<void> {
  await deleteUser()
  await performSignOut().catch(() => {})
  await forgetPasscode()
}
