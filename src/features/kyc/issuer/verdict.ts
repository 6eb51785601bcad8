import type { RainKycStatus } from '@/api'
import type { KycStep } from './steps'

/** What the issuer has decided. "terms": it waits for its terms to be accepted. */
export type KycVerdict = 'approved' | 'needsInformation' | 'terms' | 'rejected'

/** Null while nothing is decided. What it says is no place to go on: `resolveKycEntry` knows that. */
export function resolveKycVerdict({ status, applicationStatus, terminal }: RainKycStatus): KycVerdict | null {
  const rejection = terminal ? 'rejected' : null
  if (applicationStatus === 'approved' || applicationStatus === 'needsInformation') return applicationStatus
  if (applicationStatus === 'tosNotAccepted') return 'terms'
  if (applicationStatus === 'rejected') return rejection

  if (status === 'approved') return 'approved'
  if (status === 'rejected') return rejection
  return status === 'sharing_not_possible' ? 'rejected' : null
}

const ENTRIES: Partial<Record<string, KycStep>> = {
  needsVerification: 'hosted',
  needsInformation: 'hosted',
  tosNotAccepted: 'terms',
  approved: 'agreements',
  rejected: 'result',
  pending: 'pending',
}

const ENTRIES_WITHOUT_APPLICATION: Partial<Record<string, KycStep>> = {
  not_started: 'residency',
  approved: 'agreements',
  rejected: 'result',
  sharing_not_possible: 'result',
}

/** The step with which the check goes on. */
export const resolveKycEntry = ({ status, applicationStatus }: RainKycStatus): KycStep =>
  ENTRIES[applicationStatus ?? ''] ?? ENTRIES_WITHOUT_APPLICATION[status] ?? 'pending'

/** In whole or in part: there is something to read before people go on. */
export const isRefused = (status: RainKycStatus): boolean => resolveKycEntry(status) === 'result' || resolveKycVerdict(status) === 'needsInformation'

/** The codes of an `applicationReason`. */
export const splitRainReasons = (reason: string | null | undefined): string[] =>
  (reason ?? '')
    .split(',')
    .map((code) => code.trim())
    .filter(Boolean)
