export { hasTriedToSignIn } from './call-to-sign-in'
export { DYNAMIC_METADATA_KEYS, dynamicClient, type AuthenticatedUser } from './client'
export { getDynamicErrorCode } from './dynamic-error'
export { DynamicWebViewHost } from './DynamicWebViewHost'
export { hideDynamicUiForLogout } from './hidden-screens'
export { markOwnLogout, noteSessionTrouble, noteUnauthorized, reportLogout, reportSessionStuck } from './session-telemetry'
export { useAuthenticatedUser, useDynamic } from './use-dynamic'
export { embeddedWalletSettled, ensureEmbeddedWallet, type EnsureWalletResult } from './embedded-wallet'
export { EmbeddedWalletBootstrap } from './EmbeddedWalletBootstrap'
export {
  clearProfilePasscodeHash,
  generateWalletPassword,
  getManagedWalletPassword,
  persistManagedWalletPassword,
  resolveManagedWalletPassword,
} from './managed-password'
export { hasPasskeyOnDevice, isPasskeySupported } from './passkey-on-device'
export { canRemovePasskey, deletePasskey, getPasskeys, hasPasskeyCredential, registerPasskeyWithVerification, signInWithPasskey, type PasskeyEntry } from './passkeys'
export {
  requestProfileEmailVerification,
  requestProfilePhoneVerification,
  resendProfileEmailVerification,
  resendProfilePhoneVerification,
  verifyProfileEmailOtp,
  verifyProfilePhoneOtp,
} from './profile-changes'
export { connectSocial, logoutDynamic, resendOtpForMethod, sendEmailOtp, sendSmsOtp, verifyOtpForMethod, type OtpMethod, type SmsOtpPhone } from './sign-in'
export { findWalletForPayment } from './wallet-for-payment'
export { refreshDynamicUser, refreshUntilShown, resolveAuthenticatedUser } from './signed-in-user'
export { resetDynamicUpdateUserChain, updateDynamicUser, type UserUpdateResult } from './user-updates'
export {
  findSolWallet,
  getSolWallet,
  getSolWalletPasswordState,
  getWalletUnlockCandidates,
  isSolWalletPasscode,
  refusesPasswords,
  rotateSolWalletPassword,
  unlockForPayment,
  unlockSolEmbeddedWallet,
  type PasswordRotationResult,
  type Wallet,
  type WalletPasswordState,
  type WalletUnlockResult,
} from './wallet-unlock'
export { describeSponsorGas, type SponsorGasSummary } from './fee-summary'
export { openWalletFor, signPreparedTransaction, signPreparedWith } from './sign-prepared'
export { signTransferTransaction } from './sign-transfer'
export { markSignedForNoSponsorship } from './signature-slots'
export type { PreparedTransfer, TransferSigningRequest } from './transfer-transaction'
export { useSolanaBalance } from './use-solana-balance'
