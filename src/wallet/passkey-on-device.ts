/*
 * Keeps a single user id in secure storage as the mark of whose passkey was made here, and tells
 * whether the device can use passkeys. Failures of the storage are swallowed, so the mark is a
 * hint and not proof.
 */
import { hasPasskeys } from '@/platform/passkeys'
import { secureStorage } from '@/platform/secure-texts'

/** Whose passkey was made on this device. */
const OWNER_KEY = 'auth-passkey-device-owner'

export async function rememberPasskeyOnDevice(userId: string): Promise<void> {
  if (userId) await secureStorage.setItem(OWNER_KEY, userId).catch(() => {})
}

export async function forgetPasskeyOnDevice(): Promise<void> {
  await secureStorage.removeItem(OWNER_KEY).catch(() => {})
}

export async function hasPasskeyOnDevice(userId: string): Promise<boolean> {
  // An empty id matches nobody, and a failed read counts as no owner.
  if (!userId) return false
  const owner = await secureStorage.getItem(OWNER_KEY).catch(() => null)
  return owner === userId
}

export function isPasskeySupported(): boolean {
  try {
    return hasPasskeys()
  } catch {
    return false
  }
}
