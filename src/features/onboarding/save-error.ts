import { codeOf } from '@/platform/coded-error'
import { getDynamicErrorCode } from '@/wallet'

export type OnboardingSaveErrorKind = 'verificationPending' | 'rateLimited' | 'tagTaken' | 'saveFailed'

export function resolveOnboardingSaveError(error: unknown): OnboardingSaveErrorKind {
  if (codeOf(error) === 'verification_pending') return 'verificationPending'
  const code = getDynamicErrorCode(error)
  return code === 'rateLimited' || code === 'tagTaken' ? code : 'saveFailed'
}
