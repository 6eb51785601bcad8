import { PASSCODE_PROFILE_HASH_CLEANUP_ENABLED } from '@/platform/feature-flags'
import { logLine, logWarning } from '@/platform/log'
import {
  clearProfilePasscodeHash,
  dynamicClient,
  embeddedWalletSettled,
  ensureEmbeddedWallet,
  generateWalletPassword,
  getManagedWalletPassword,
  getSolWalletPasswordState,
  getWalletUnlockCandidates,
  isSolWalletPasscode,
  persistManagedWalletPassword,
  refreshDynamicUser,
  refusesPasswords,
  rotateSolWalletPassword,
  unlockSolEmbeddedWallet,
  type AuthenticatedUser,
} from '@/wallet'
import { waitForDynamicSdkReady } from '@/wallet/sdk-ready'
import { hasLocalPasscode } from './device-passcode'
import { useOnboardingStore } from './onboarding-store'
import type { WalletPasswordFacts } from './passcode-policy'

export type WalletPasswordMigrationResult = 'unknown-state' | 'not-needed' | 'already-managed' | 'migrated' | 'failed'

export async function readWalletPasswordFacts(user: AuthenticatedUser): Promise<WalletPasswordFacts> {
  const state = await getSolWalletPasswordState()
  return { userId: user.userId, isPasswordEncrypted: state?.isPasswordEncrypted ?? null, hasManagedWalletPassword: getManagedWalletPassword(user) !== null }
}

/** Two runs would each store a password, and the one that opens the wallet could be overwritten. */
const runs = new Map<string, Promise<WalletPasswordMigrationResult>>()

/** The password that opens each person's wallet, as far as this process has found out. */
const known = new Map<string, string>()

// Calls to a service that has gone never end, and nobody should wait for them.
dynamicClient.sdk.on('loadedChanged', (loaded) => void (loaded || runs.clear()))

/**
 * Gives a wallet that opens with the person's passcode a password of its own, which all their devices can read. It is
 * stored before the wallet gets it: cut off in between, the next correct passcode finishes the work. Never fails.
 */
export function migrateWalletPasswordOffPasscode(passcode: string, { userId }: AuthenticatedUser): Promise<WalletPasswordMigrationResult> {
  const running = runs.get(userId)
  if (running) return running
  const run = migrate(passcode, userId)
    .catch((error): WalletPasswordMigrationResult => {
      logWarning('[wallet-password] migration failed', error)
      return 'failed'
    })
    .finally(() => runs.get(userId) === run && runs.delete(userId))
  runs.set(userId, run)
  return run
}

async function migrate(passcode: string, userId: string): Promise<WalletPasswordMigrationResult> {
  if (known.has(userId) && known.get(userId) === getManagedWalletPassword(dynamicClient.auth.authenticatedUser)) return 'already-managed'
  await waitForDynamicSdkReady()
  // The lock screen may be opening the wallet just now, with this very passcode.
  await embeddedWalletSettled()
  expectSignedIn(userId)
  const state = await getSolWalletPasswordState()
  if (!state) return 'unknown-state'
  if (!state.isPasswordEncrypted) return 'not-needed'
  expectSignedIn(userId)
  const user = await refreshDynamicUser()
  expectSignedIn(userId, user)

  const isLocked = state.walletReadyState === 'encrypted'
  const existing = known.get(userId) ?? passcode
  const stored = getManagedWalletPassword(user)
  if (!stored) {
    // Once a password is stored, no device asks for the passcode any more. So first see that it is the right one.
    if (!(await isSolWalletPasscode(existing))) return 'failed'
    return (await moveToStoredPassword(userId, existing)) ? 'migrated' : 'failed'
  }
  if (isLocked && (await unlockSolEmbeddedWallet(stored)) === 'ok') return 'already-managed'
  logLine('[wallet-password] resuming interrupted rotation')
  if (await moveToStoredPassword(userId, existing)) return 'migrated'
  if (isLocked) return 'failed'
  // An open wallet that refuses the passcode has left it behind. Not every unlock needs to ask that again.
  known.set(userId, stored)
  return 'already-managed'
}

/** Takes the wallet to the password in the person's record, and on to a later one that another device has put there meanwhile. */
async function moveToStoredPassword(userId: string, existing: string): Promise<boolean> {
  expectSignedIn(userId)
  const user = await persistManagedWalletPassword(known.get(userId) ?? generateWalletPassword(), dynamicClient.auth.authenticatedUser)
  expectSignedIn(userId, user)
  const stored = getManagedWalletPassword(user)!
  if (stored === known.get(userId)) return true
  if ((await rotateSolWalletPassword(existing, stored)) !== 'ok') return false
  known.set(userId, stored)
  logLine('[wallet-password] wallet rotated off the user passcode')
  return moveToStoredPassword(userId, stored)
}

/** Calls for the wallet go to whoever is signed in. */
function expectSignedIn(userId: string, user = dynamicClient.auth.authenticatedUser): void {
  const live = dynamicClient.auth.authenticatedUser
  if (live?.userId !== userId || user?.userId !== userId) throw new Error('The person has signed out')
}

/** Shows nothing, whatever comes of it: the next correct passcode tries again. */
export function migrateWalletPasswordInBackground(passcode: string, user: AuthenticatedUser): void {
  void migrateWalletPasswordOffPasscode(passcode, user)
    .then(async (result) => {
      logLine('[wallet-password] migration result', result)
      const isManaged = result === 'migrated' || result === 'already-managed'
      if (PASSCODE_PROFILE_HASH_CLEANUP_ENABLED && isManaged && (await hasLocalPasscode())) await clearProfilePasscodeHash(user)
    })
    .catch(() => {})
}

/** null: the wallet could not be asked. */
async function isPasscodeRefused(passcode: string, userId: string): Promise<boolean | null> {
  const isRefused = await refusesPasswords(getWalletUnlockCandidates(passcode))
  if (!isRefused) return isRefused
  // Another device may have moved the wallet since this one last read the record, and then no passcode opens it any more.
  const user = await refreshDynamicUser().catch(() => null)
  return user?.userId === userId ? refusesPasswords(getWalletUnlockCandidates(passcode, user)) : null
}

const ASK_AGAIN_AFTER_MS = 5000
const ASK_AT_LEAST_EVERY_MS = 30_000

let latestPasscode = {}

/**
 * For a passcode that has just opened the lock, or has just been chosen. Nobody waits for the wallet. If it knows neither
 * this one nor the stored password, the earlier one is asked for, before a payment needs it.
 */
export async function openWalletBehind(passcode: string, userId: string): Promise<void> {
  const mine = (latestPasscode = {})
  const isCurrent = () => mine === latestPasscode && dynamicClient.auth.authenticatedUser?.userId === userId
  await ensureEmbeddedWallet(passcode, userId).catch((error) => logWarning('[wallet-password] the wallet was not opened', error))

  for (let pause = ASK_AGAIN_AFTER_MS; isCurrent(); pause = Math.min(pause * 2, ASK_AT_LEAST_EVERY_MS)) {
    const isRefused = await isPasscodeRefused(passcode, userId)
    if (isRefused === false || !isCurrent()) return
    if (isRefused) {
      const { walletPasswordFacts, setWalletPasswordFacts } = useOnboardingStore.getState()
      return setWalletPasswordFacts({ ...walletPasswordFacts, userId, refusesPasscode: true })
    }
    await new Promise((resolve) => setTimeout(resolve, pause))
  }
}
