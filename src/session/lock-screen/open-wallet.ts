import { logWarning } from '@/platform/log'
import { ensureEmbeddedWallet } from '@/wallet'

/** Nobody waits for the wallet: the app opens at once. */
export const openWalletBehind = (passcode: string, userId?: string): void =>
  void ensureEmbeddedWallet(passcode, userId).catch((error) => logWarning('[auth] background ensureEmbeddedWallet failed', error))
