import { logWarning } from '@/platform/log'
import { clearFailedPasscodeAttempts, migrateWalletPasswordInBackground } from '@/session'
import { dynamicClient, ensureEmbeddedWallet, type AuthenticatedUser } from '@/wallet'
import { savePasscodeStep } from '../save-steps'

/** Stores the passcode on this device. The wallet follows behind and holds nobody up. */
export async function keepPasscode(passcode: string): Promise<AuthenticatedUser> {
  const user = await savePasscodeStep(passcode, dynamicClient.auth.authenticatedUser)
  void ensureEmbeddedWallet(passcode, user.userId).catch((error) => logWarning('[onb] background ensureEmbeddedWallet failed', error))
  void clearFailedPasscodeAttempts()
  migrateWalletPasswordInBackground(passcode, user)
  return user
}
