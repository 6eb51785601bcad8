import { hasPasscodeInProfile, verifyPasscodeForUnlock } from '@/session'
import { embeddedWalletSettled, getSolWalletPasswordState, rotateSolWalletPassword, unlockSolEmbeddedWallet, type AuthenticatedUser } from '@/wallet'

/** Whether this is the passcode that the person has set on another device. */
export async function isExistingPasscode(passcode: string, user: AuthenticatedUser): Promise<boolean> {
  if (await verifyPasscodeForUnlock(passcode, user)) return true
  // With nothing left to compare with, the wallet is the judge.
  return !hasPasscodeInProfile(user) && opensWallet(passcode)
}

async function opensWallet(passcode: string): Promise<boolean> {
  await embeddedWalletSettled()
  const state = await getSolWalletPasswordState()
  if (!state?.isPasswordEncrypted) return false
  if (state.walletReadyState === 'encrypted') return (await unlockSolEmbeddedWallet(passcode)) === 'ok'
  // An open wallet opens with anything. But only who knows its password may set one, be it the same.
  return (await rotateSolWalletPassword(passcode, passcode)) === 'ok'
}
