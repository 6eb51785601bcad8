import { logLine, logWarning } from '@/platform/log'
import type { Wallet, WalletPasswordState } from '@/platform/wallet-service'
import { dynamicClient } from './client'
import { getManagedWalletPasswordFromClient } from './managed-password'

export type { Wallet, WalletPasswordState }
export type WalletUnlockResult = 'ok' | 'unlock_failed'
export type PasswordRotationResult = 'ok' | 'failed'

export const findSolWallet = (wallets: readonly Wallet[]): Wallet | undefined => wallets.find(({ chain }) => chain.toUpperCase().includes('SOL'))

export const getSolWallet = (): Wallet | undefined => findSolWallet(dynamicClient.wallets.userWallets)

const recoveryStateOf = ({ id, address }: Wallet) => dynamicClient.wallets.waas.getWalletRecoveryState(id, { accountAddress: address })

/** The managed password first, then the given one. */
export const getWalletUnlockCandidates = (password?: string | null): string[] => [
  ...new Set([getManagedWalletPasswordFromClient(), password].filter((candidate) => candidate) as string[]),
]

/** "ok" also means that there is nothing to unlock. */
export async function unlockSolEmbeddedWallet(password?: string | null): Promise<WalletUnlockResult> {
  const wallet = getSolWallet()
  if (!wallet) return 'ok'
  try {
    const { walletReadyState } = await recoveryStateOf(wallet)
    if (walletReadyState !== 'encrypted') return 'ok'
  } catch (error) {
    logWarning('[wallet] unlockSolWalletIfNeeded failed', error)
    return 'unlock_failed'
  }
  const candidates = getWalletUnlockCandidates(password)
  if (!candidates.length) logWarning('[wallet] encrypted wallet with no unlock candidate')
  for (const candidate of candidates) {
    try {
      await dynamicClient.wallets.waas.unlockWallet(wallet.id, { accountAddress: wallet.address, password: candidate })
      return 'ok'
    } catch {
      logLine('[wallet] unlock candidate rejected')
    }
  }
  return 'unlock_failed'
}

export async function getSolWalletPasswordState(): Promise<WalletPasswordState | null> {
  const wallet = getSolWallet()
  if (!wallet) return null
  try {
    return await recoveryStateOf(wallet)
  } catch (error) {
    logWarning('[wallet] recovery-state probe failed', error)
    return null
  }
}

export async function rotateSolWalletPassword(existingPassword: string, newPassword: string): Promise<PasswordRotationResult> {
  const wallet = getSolWallet()
  if (!wallet) return 'failed'
  try {
    await dynamicClient.wallets.waas.updatePassword(wallet.id, { accountAddress: wallet.address, existingPassword, newPassword })
    logLine('[wallet] password rotated')
    return 'ok'
  } catch (error) {
    logWarning('[wallet] password rotation failed', error)
    return 'failed'
  }
}

/** Whether the wallet is locked with this very passcode. */
export async function isSolWalletPasscode(passcode: string): Promise<boolean> {
  const state = await getSolWalletPasswordState()
  if (!state?.isPasswordEncrypted) return false
  if (state.walletReadyState === 'encrypted') return (await unlockSolEmbeddedWallet(passcode)) === 'ok'
  // An open wallet opens with anything. But only who knows its password may set one, be it the same.
  return (await rotateSolWalletPassword(passcode, passcode)) === 'ok'
}
