import { AuthenticationType, authenticateAsync, hasHardwareAsync, isEnrolledAsync, supportedAuthenticationTypesAsync } from 'expo-local-authentication'

export type BiometricKind = 'face' | 'fingerprint'
export type BiometricAnswer = { success: true } | { success: false; error: string }

export const hasBiometricHardware = (): Promise<boolean> => hasHardwareAsync()

/** Whether the phone knows anybody's face or finger. */
export const isBiometricEnrolled = (): Promise<boolean> => isEnrolledAsync()

export async function biometricKinds(): Promise<BiometricKind[]> {
  const types = await supportedAuthenticationTypesAsync()
  const kinds: BiometricKind[] = []
  if (types.includes(AuthenticationType.FACIAL_RECOGNITION)) kinds.push('face')
  if (types.includes(AuthenticationType.FINGERPRINT)) kinds.push('fingerprint')
  return kinds
}

/** The phone's own code is no way around: whoever knows it need not know the app's. */
export const askForBiometric = ({ message, cancelLabel }: { message: string; cancelLabel: string }): Promise<BiometricAnswer> =>
  authenticateAsync({ promptMessage: message, cancelLabel, disableDeviceFallback: true, biometricsSecurityLevel: 'strong' })
