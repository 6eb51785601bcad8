import { getDynamicErrorCode } from '@/wallet'

export const VERIFICATION_PENDING = 'verification_pending'

export type OnboardingSaveErrorKind = 'verificationPending' | 'rateLimited' | 'tagTaken' | 'saveFailed'

export function resolveOnboardingSaveError(error: unknown): OnboardingSaveErrorKind {
  if (error instanceof Error && error.message === VERIFICATION_PENDING) return 'verificationPending'
  const code = getDynamicErrorCode(error)
  return code === 'rateLimited' || code === 'tagTaken' ? code : 'saveFailed'
}
