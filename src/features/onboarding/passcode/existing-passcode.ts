import { hasPasscodeInProfile, useOnboardingStore, verifyPasscodeForUnlock } from '@/session'
import { embeddedWalletSettled, isSolWalletPasscode, type AuthenticatedUser } from '@/wallet'

/** Whether this is the passcode that the person has set on another device. null: nobody could tell. */
export async function isExistingPasscode(passcode: string, user: AuthenticatedUser): Promise<boolean | null> {
  const { walletPasswordFacts, localPasscode } = useOnboardingStore.getState()
  // This device's own passcode is the one that the wallet has refused.
  const isRefused = walletPasswordFacts.refusesPasscode === true && localPasscode?.isPresent !== false
  if (!isRefused && (await verifyPasscodeForUnlock(passcode, user))) return true
  // With nothing left to compare with, the wallet is the judge.
  if (!isRefused && hasPasscodeInProfile(user)) return false
  await embeddedWalletSettled()
  return isSolWalletPasscode(passcode)
}
