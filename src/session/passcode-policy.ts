export type WalletPasswordFacts = {
  /** Whose wallet. About anybody else's the facts say nothing. */
  userId?: string
  /** null: not known. */
  isPasswordEncrypted: boolean | null
  hasManagedWalletPassword: boolean
  /** The wallet opens neither with the stored password nor with this device's passcode: an earlier one is needed. */
  refusesPasscode?: boolean
}

export const UNRESOLVED_WALLET_FACTS: WalletPasswordFacts = { isPasswordEncrypted: null, hasManagedWalletPassword: false }

/** Whether the passcode locks this device alone, or the wallet on every device. */
export type PasscodeBinding = 'device-local' | 'wallet-bound' | 'unknown'

export type PasscodeStep = 'none' | 'create' | 'enter-existing'

type PasscodeSituation = {
  passcodeSavedThisSession: boolean
  wallet: WalletPasswordFacts
  hasLocalPasscode: boolean
  hasProfileVerifier: boolean
}

export function getPasscodeBinding({ isPasswordEncrypted, hasManagedWalletPassword }: WalletPasswordFacts): PasscodeBinding {
  if (isPasswordEncrypted === false || hasManagedWalletPassword) return 'device-local'
  return isPasswordEncrypted ? 'wallet-bound' : 'unknown'
}

/** A wallet locked with the passcode opens with no other, so a new one is only chosen where that cannot be. */
export function getPasscodeStep({ passcodeSavedThisSession, wallet, hasLocalPasscode, hasProfileVerifier }: PasscodeSituation): PasscodeStep {
  if (wallet.refusesPasscode) return 'enter-existing'
  if (passcodeSavedThisSession || hasLocalPasscode) return 'none'
  const binding = getPasscodeBinding(wallet)
  return binding === 'wallet-bound' || (binding === 'unknown' && hasProfileVerifier) ? 'enter-existing' : 'create'
}

export const shouldMigrateWalletPassword = (wallet: WalletPasswordFacts, hasLocalPasscode: boolean): boolean =>
  wallet.isPasswordEncrypted === true && !wallet.hasManagedWalletPassword && hasLocalPasscode

export const PASSCODE_FREE_ATTEMPTS = 3
const BACKOFF_MS = [5000, 15000, 30000, 60000]

/** How long the keypad rests after that many wrong passcodes in a row. */
export function getPasscodeAttemptBackoffMs(failures: number): number {
  if (failures < PASSCODE_FREE_ATTEMPTS) return 0
  return BACKOFF_MS[failures - PASSCODE_FREE_ATTEMPTS] ?? BACKOFF_MS.at(-1)!
}
