import type { DueKycStatus } from '@/api'
import { isDueDiligenceInReview } from '../record'

/** A further request counts before the check itself, which may have been approved long ago. */
export function bankCheckStatus({ status, dueDiligence }: DueKycStatus): DueKycStatus['status'] {
  if (!dueDiligence?.length) return status
  return dueDiligence.every(isDueDiligenceInReview) ? 'pending' : 'resubmission_required'
}
