import { translate } from '@/i18n'
import { askForBiometric } from '@/platform/biometrics'
import { CodedError, codeOf } from '@/platform/coded-error'
import { logLine } from '@/platform/log'
import type { AuthenticatedUser } from '@/wallet'
import { withoutAutoLock } from './app-lock-store'
import { clearBiometricPreference, saveBiometricEnabledLocally } from './biometric-choice'

/** The message of what `saveBiometricStep` throws. */
export const BIOMETRIC_ENROLL_FAILED = 'biometric_enroll_failed'

/** A choice for biometrics holds only once the system has recognised the person; failing that, they have not chosen. */
export async function saveBiometricStep(choice: string, user?: AuthenticatedUser | null): Promise<AuthenticatedUser | null> {
  if (choice !== 'enabled') await saveBiometricEnabledLocally(false)
  else await enable()
  return user ?? null
}

async function enable(): Promise<void> {
  try {
    logLine('[biometric] enable → authenticateAsync (the one intended prompt)')
    const answer = await withoutAutoLock(() => askForBiometric({ message: translate('biometric.prompt'), cancelLabel: translate('biometric.cancel') }))
    if (!answer.success) throw new CodedError(BIOMETRIC_ENROLL_FAILED)
    await saveBiometricEnabledLocally(true)
  } catch (error) {
    logLine('[biometric] enable failed — rolling the flag back')
    await clearBiometricPreference().catch(() => {})
    throw codeOf(error) === BIOMETRIC_ENROLL_FAILED ? error : new CodedError(BIOMETRIC_ENROLL_FAILED, { cause: error })
  }
}
