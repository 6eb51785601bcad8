import type { DueKycStatus } from '@/api'

export type DueKycVerdict = 'approved' | 'resubmission' | 'rejected'

const SETTLED: DueKycStatus['status'][] = ['approved', 'rejected', 'resubmission_required', 'sharing_not_possible']

/** The provider has decided. */
export const isSettled = ({ status }: DueKycStatus): boolean => SETTLED.includes(status)

export function verdictOf({ status }: DueKycStatus): DueKycVerdict {
  if (status === 'approved') return 'approved'
  return status === 'resubmission_required' ? 'resubmission' : 'rejected'
}
