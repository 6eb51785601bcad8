import { clearFailedPasscodeAttempts, migrateWalletPasswordInBackground } from '@/session'
import { dynamicClient, openWalletBehind, type AuthenticatedUser } from '@/wallet'
import { savePasscodeStep } from '../save-steps'

/** Stores the passcode on this device. The wallet follows behind and holds nobody up. */
export async function keepPasscode(passcode: string): Promise<AuthenticatedUser> {
  const user = await savePasscodeStep(passcode, dynamicClient.auth.authenticatedUser)
  openWalletBehind(passcode, user.userId)
  void clearFailedPasscodeAttempts()
  migrateWalletPasswordInBackground(passcode, user)
  return user
}
