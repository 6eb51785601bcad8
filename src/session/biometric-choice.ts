import { secureStorage } from '@/platform/secure-texts'

const CHOICE = 'auth-biometric-enabled'

export const saveBiometricEnabledLocally = (enabled: boolean): Promise<void> => secureStorage.setItem(CHOICE, String(enabled))

/** null: the person has never chosen. */
export async function readLocalBiometricFlag(): Promise<boolean | null> {
  const choice = await secureStorage.getItem(CHOICE)
  return choice === null ? null : choice === 'true'
}

/** Somebody who has never chosen has not said yes. */
export const resolveBiometricEnabled = (choice: boolean | null): boolean => choice === true

export const isBiometricEnabledLocally = async (): Promise<boolean> => resolveBiometricEnabled(await readLocalBiometricFlag())

export const clearBiometricPreference = (): Promise<void> => secureStorage.removeItem(CHOICE)
