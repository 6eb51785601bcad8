import { hasBiometricHardware, isBiometricEnrolled } from '@/platform/biometrics'
import { logLine, logWarning } from '@/platform/log'
import { saveBiometricEnabledLocally, usesFaceBiometrics } from '@/session'
import type { PasscodeScreenMode } from './passcode-entry'

/** Whether to offer a face or a finger in place of the passcode. null: this device knows neither, which is a no for the lock screen. */
export async function findBiometricOffer(mode: PasscodeScreenMode): Promise<'face' | 'fingerprint' | null> {
  try {
    const [hardware, enrolled] = await Promise.all([hasBiometricHardware(), isBiometricEnrolled()])
    logLine('[passcode] biometric offer', { mode, hardware, enrolled })
    if (hardware && enrolled) return (await usesFaceBiometrics()) ? 'face' : 'fingerprint'
  } catch (error) {
    logWarning('[passcode] biometrics do not answer', error)
  }
  await saveBiometricEnabledLocally(false).catch((error) => logWarning('[passcode] local biometric opt-out write failed', error))
  return null
}
