export { isAutoLockSuppressed, useAppLockStore, withoutAutoLock, type AppLockState } from './app-lock-store'
export { AppLockGate } from './AppLockGate'
export { AUTO_LOCK_MS, type AutoLockKey } from './auto-lock-key'
export { isSchemeRoot, rewriteAuthReturnPath } from './auth-return-path'
export { clearBiometricPreference, isBiometricEnabledLocally, readLocalBiometricFlag, resolveBiometricEnabled, saveBiometricEnabledLocally } from './biometric-choice'
export { BIOMETRIC_ENROLL_FAILED, saveBiometricStep } from './biometric-step'
export {
  clearPasscode,
  getPasscodeForBoot,
  getPasscodeLocally,
  hasLocalPasscode,
  isLegacyGatedPasscode,
  persistVerifiedPasscode,
  reconcilePasscodeOwner,
  savePasscodeLocally,
} from './device-passcode'
export { usesFaceBiometrics } from './face-or-finger'
export { factsNow, useFacts } from './facts'
export { endKeptSession } from './kept-session'
export { lookForPasscode } from './local-passcode'
export { FittingKeypad } from './lock-screen/FittingKeypad'
export { PASSCODE_LENGTH } from './lock-screen/passcode-entry'
export { usePasscodeRest } from './lock-screen/passcode-rest'
export { useOnboardingStore, type OnboardingState } from './onboarding-store'
export { clearFailedPasscodeAttempts, getFailedPasscodeAttempts, registerFailedPasscodeAttempt } from './passcode-attempts'
export { hasPasscodeInProfile, verifyPasscodeAgainstProfile, verifyPasscodeForUnlock, verifyPasscodeLocally } from './passcode-check'
export {
  getPasscodeAttemptBackoffMs,
  getPasscodeBinding,
  getPasscodeStep,
  PASSCODE_FREE_ATTEMPTS,
  shouldMigrateWalletPassword,
  UNRESOLVED_WALLET_FACTS,
  type PasscodeBinding,
  type PasscodeStep,
  type WalletPasswordFacts,
} from './passcode-policy'
export { mayChoosePasscode, noteFinishedProfile, useMayChoosePasscode } from './passcode-right'
export { getPasscodeOnboardingRoute, type PasscodeRouteContext } from './passcode-route'
export { getNextOnboardingRoute, isOnboardingComplete, isStep, mayOpen, placeFor, type OnboardingRoute, type Place } from './places'
export {
  clearSessionSkips,
  consumeIssueCardOnHome,
  getSessionSkips,
  markIssueCardOnHome,
  useSessionSkipStore,
  wasCardIssueLaunched,
  type SessionSkips,
} from './session-skips'
export { deletePersonalFiles, personalFile } from './personal-files'
export { pickWithPermission } from './pick-with-permission'
export { lastAnswer } from './last-answer'
export { personalRecord } from './personal-record'
export { personalStore } from './personal-store'
export { confirmOwner } from './recent-unlock'
export { onSessionEnd } from './session-end'
export { performCloseAccount } from './close-account'
export { performSignOut } from './sign-out'
export { holdSignedOutSide, useSignedOutSideHeld } from './signed-out-side'
export { hasStartedLongAgo, useIsServiceSilent, type BootStall } from './start-clocks'
export { useBiometricUnlock, type BiometricUnlockState } from './use-biometric-unlock'
export { useSession, type SessionState } from './use-session'
export { hasVerifiedEmail, hasVerifiedPhone } from './verified-credentials'
export {
  migrateWalletPasswordInBackground,
  migrateWalletPasswordOffPasscode,
  openWalletBehind,
  readWalletPasswordFacts,
  type WalletPasswordMigrationResult,
} from './wallet-password'
