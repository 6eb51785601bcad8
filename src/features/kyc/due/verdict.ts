import type { DueKycStatus } from '@/api'

/** "unavailable": the provider cannot check this person at all. */
export type DueKycVerdict = 'approved' | 'resubmission' | 'rejected' | 'unavailable'

const SETTLED: DueKycStatus['status'][] = ['approved', 'rejected', 'resubmission_required', 'sharing_not_possible']

/** The provider has decided. */
export const isSettled = ({ status }: DueKycStatus): boolean => SETTLED.includes(status)

export function verdictOf({ status }: DueKycStatus): DueKycVerdict {
  if (status === 'approved') return 'approved'
  if (status === 'sharing_not_possible') return 'unavailable'
  return status === 'resubmission_required' ? 'resubmission' : 'rejected'
}
