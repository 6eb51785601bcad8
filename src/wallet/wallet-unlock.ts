import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { logLine, logWarning } from '@/platform/log'
import type { Wallet, WalletPasswordState } from '@/platform/wallet-service'
import { dynamicClient, type AuthenticatedUser } from './client'
import { isPasswordRefusal } from './dynamic-error'
import { getManagedWalletPassword } from './managed-password'
import { refreshDynamicUser } from './signed-in-user'

export type { Wallet, WalletPasswordState }
export type WalletUnlockResult = 'ok' | 'unlock_failed'
export type PasswordRotationResult = 'ok' | 'failed'

export const findSolWallet = (wallets: readonly Wallet[]): Wallet | undefined => wallets.find(({ chain }) => chain.toUpperCase().includes('SOL'))

export const getSolWallet = (): Wallet | undefined => findSolWallet(dynamicClient.wallets.userWallets)

/** Somebody waits for the wallet, and the service's own calls may never end. */
const limited = <T>(call: Promise<T>): Promise<T> => lostAfter(REQUEST_LOST_AFTER_MS, call)

/** What the wallet was last asked, and its answer. */
let asked: { id: string; answer: Promise<WalletPasswordState> } | undefined
const askAnew = () => void (asked = undefined)

dynamicClient.auth.on('loggedOut', askAnew)
dynamicClient.sdk.on('loadedChanged', askAnew)

/** Whoever asks while an answer is on its way shares it. That there is no password stays true: the app gives none to such a wallet. */
function recoveryStateOf({ id, address }: Wallet): Promise<WalletPasswordState> {
  if (asked?.id === id) return asked.answer
  const answer = limited(dynamicClient.wallets.waas.getWalletRecoveryState(id, { accountAddress: address }))
  const mine = (asked = { id, answer })
  const end = (state?: WalletPasswordState) => void (state?.isPasswordEncrypted === false || asked !== mine || askAnew())
  answer.then(end, () => end())
  return answer
}

/** The managed password first, then the given one. */
export const getWalletUnlockCandidates = (password?: string | null, user: AuthenticatedUser | null = dynamicClient.auth.authenticatedUser): string[] => [
  ...new Set([getManagedWalletPassword(user), password].filter((candidate) => candidate) as string[]),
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
    if (await opensWallet(wallet, candidate)) return 'ok'
  }
  return 'unlock_failed'
}

/**
 * For a payment. Another device may have given the wallet a new password since this one last read the person's record.
 * Whatever runs with each new token must not come here: reading the record brings another one.
 */
export async function unlockForPayment(passcode: string): Promise<WalletUnlockResult> {
  askAnew()
  const tried = getWalletUnlockCandidates(passcode)
  if ((await unlockSolEmbeddedWallet(passcode)) === 'ok') return 'ok'
  const stored = getManagedWalletPassword(await refreshDynamicUser().catch(() => null))
  return stored && !tried.includes(stored) ? unlockSolEmbeddedWallet(stored) : 'unlock_failed'
}

/** null: the call failed, which says nothing about the password. */
async function opensWallet({ id, address }: Wallet, password: string): Promise<boolean | null> {
  try {
    await limited(dynamicClient.wallets.waas.unlockWallet(id, { accountAddress: address, password }))
    return true
  } catch (error) {
    const isRefused = isPasswordRefusal(error)
    logLine('[wallet] unlock candidate rejected', { isRefused })
    return isRefused ? false : null
  } finally {
    askAnew()
  }
}

/** Whether the locked wallet refuses every one of these passwords. null: it could not be asked, which is no refusal. */
export async function refusesPasswords(passwords: string[]): Promise<boolean | null> {
  const wallet = getSolWallet()
  if (!wallet) return null
  if (!passwords.length) return false
  const isLocked = async () => {
    const state = await getSolWalletPasswordState()
    return state && state.walletReadyState === 'encrypted'
  }
  const wasLocked = await isLocked()
  if (!wasLocked) return wasLocked
  for (const password of passwords) {
    const opens = await opensWallet(wallet, password)
    if (opens !== false) return opens ? false : null
  }
  // A change of the password that ended meanwhile has opened it.
  return isLocked()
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

/** null: the call failed, which says nothing about the password. */
async function takesNewPassword({ id, address }: Wallet, existingPassword: string, newPassword: string): Promise<boolean | null> {
  try {
    await limited(dynamicClient.wallets.waas.updatePassword(id, { accountAddress: address, existingPassword, newPassword }))
    logLine('[wallet] password rotated')
    return true
  } catch (error) {
    logWarning('[wallet] password rotation failed', error)
    return isPasswordRefusal(error) ? false : null
  } finally {
    askAnew()
  }
}

export async function rotateSolWalletPassword(existingPassword: string, newPassword: string): Promise<PasswordRotationResult> {
  const wallet = getSolWallet()
  return wallet && (await takesNewPassword(wallet, existingPassword, newPassword)) ? 'ok' : 'failed'
}

/** Whether the wallet is locked with this very passcode. null: it could not be asked. */
export async function isSolWalletPasscode(passcode: string): Promise<boolean | null> {
  const wallet = getSolWallet()
  const state = await getSolWalletPasswordState()
  if (!wallet || !state) return null
  if (!state.isPasswordEncrypted) return false
  if (state.walletReadyState === 'encrypted') return opensWallet(wallet, passcode)
  // An open wallet opens with anything. But only who knows its password may set one, be it the same.
  return takesNewPassword(wallet, passcode, passcode)
}
