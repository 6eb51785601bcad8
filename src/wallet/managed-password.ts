import { bytesToHex } from '@noble/hashes/utils'
import { logLine, logWarning } from '@/platform/log'
import { randomBytes } from '@/platform/random-bytes'
import { DYNAMIC_METADATA_KEYS, dynamicClient, type AuthenticatedUser } from './client'
import { DynamicRequestError } from './dynamic-error'
import { refreshDynamicUser } from './signed-in-user'
import { updateDynamicUser } from './user-updates'

const PASSWORD_BYTES = 32

const metadataOf = (user: AuthenticatedUser | null | undefined): Record<string, unknown> => {
  const metadata: unknown = user?.metadata
  return typeof metadata === 'object' && metadata !== null ? { ...metadata } : {}
}

export const generateWalletPassword = (): string => bytesToHex(randomBytes(PASSWORD_BYTES))

/** The password that the app has set for the wallet, which opens it on every device of the person. */
export function getManagedWalletPassword(user: AuthenticatedUser | null | undefined): string | null {
  const password = metadataOf(user)[DYNAMIC_METADATA_KEYS.walletPassword]
  return typeof password === 'string' && password ? password : null
}

export const getManagedWalletPasswordFromClient = (): string | null => getManagedWalletPassword(dynamicClient.auth.authenticatedUser)

/**
 * Stores a password for the wallet unless there is one already: what opens a wallet must never be lost. Whoever goes
 * on to change the wallet's password takes the one in the record that this gives back.
 */
export async function persistManagedWalletPassword(password: string, user?: AuthenticatedUser | null): Promise<AuthenticatedUser> {
  let found: AuthenticatedUser | undefined
  await updateDynamicUser((current) => {
    if (getManagedWalletPassword(current)) {
      found = current
      return null
    }
    return { metadata: { ...metadataOf(current), [DYNAMIC_METADATA_KEYS.walletPassword]: password } }
  }, user?.userId)
  if (found) return found
  logLine('[wallet-password] managed password persisted')
  const stored = await refreshDynamicUser()
  if (stored && getManagedWalletPassword(stored)) return stored
  throw new DynamicRequestError({ code: 'updateUserFailed', operation: 'updateUser', message: 'The wallet password was not stored' })
}

export async function resolveManagedWalletPassword(user?: AuthenticatedUser | null): Promise<string | null> {
  const known = getManagedWalletPassword(user)
  if (known) return known
  try {
    return getManagedWalletPassword(await refreshDynamicUser())
  } catch (error) {
    logWarning('[wallet-password] profile refresh failed', error)
    return getManagedWalletPasswordFromClient()
  }
}

/** Removes what an earlier version has left to check the passcode with. */
export async function clearProfilePasscodeHash(user?: AuthenticatedUser | null): Promise<void> {
  const { passcode } = DYNAMIC_METADATA_KEYS
  try {
    await updateDynamicUser((current) => {
      const metadata = metadataOf(current)
      if (!(passcode in metadata)) return null
      delete metadata[passcode]
      logLine('[wallet-password] clearing the legacy profile passcode hash')
      return { metadata }
    }, user?.userId)
  } catch (error) {
    logWarning('[wallet-password] clearing profile passcode hash failed', error)
  }
}
