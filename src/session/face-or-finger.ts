import { biometricKinds, type BiometricKind } from '@/platform/biometrics'

/** A phone that knows both, or does not say, is spoken of as one with a fingerprint. */
export async function usesFaceBiometrics(): Promise<boolean> {
  const kinds = await biometricKinds().catch((): BiometricKind[] => [])
  return kinds.includes('face') && !kinds.includes('fingerprint')
}
