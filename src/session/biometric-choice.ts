import { deleteItem, ONLY_WHILE_UNLOCKED, readItem, writeItem } from '@/platform/secure-storage'

const CHOICE = 'auth-biometric-enabled'

/** Stays on this device, as the passcode does: in a backup, the one without the other would shut its owner out. */
export const saveBiometricEnabledLocally = (enabled: boolean): Promise<void> => writeItem(CHOICE, String(enabled), ONLY_WHILE_UNLOCKED)

/** null: the person has never chosen. */
export async function readLocalBiometricFlag(): Promise<boolean | null> {
  const choice = await readItem(CHOICE, ONLY_WHILE_UNLOCKED)
  return choice === null ? null : choice === 'true'
}

/** Somebody who has never chosen has not said yes. */
export const resolveBiometricEnabled = (choice: boolean | null): boolean => choice === true

export const isBiometricEnabledLocally = async (): Promise<boolean> => resolveBiometricEnabled(await readLocalBiometricFlag())

export const clearBiometricPreference = (): Promise<void> => deleteItem(CHOICE, ONLY_WHILE_UNLOCKED)
