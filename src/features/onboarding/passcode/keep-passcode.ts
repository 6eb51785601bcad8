import { clearFailedPasscodeAttempts, migrateWalletPasswordInBackground, openWalletBehind, useAppLockStore } from '@/session'
import { dynamicClient, type AuthenticatedUser } from '@/wallet'
import { savePasscodeStep } from '../save-steps'

/** Stores the passcode on this device, which opens the app for its owner. The wallet follows behind and holds nobody up. */
export async function keepPasscode(passcode: string): Promise<AuthenticatedUser> {
  const user = await savePasscodeStep(passcode, dynamicClient.auth.authenticatedUser)
  if (dynamicClient.auth.authenticatedUser?.userId === user.userId) useAppLockStore.getState().unlock()
  void openWalletBehind(passcode, user.userId)
  void clearFailedPasscodeAttempts()
  migrateWalletPasswordInBackground(passcode, user)
  return user
}
