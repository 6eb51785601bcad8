import { isBlocked, readBlockers, readReferralErrorCode, type ReferralClaim } from '@/api'
import { logWarning } from '@/platform/log'
import { ClaimSigningError } from './sign-claim'

export type ReferralClaimErrorCode = 'signingFailed' | 'vaultInsufficient' | 'expired' | 'ineligible' | 'network' | 'stillProcessing'

export type ClaimOutcome =
  /** `signature`: on the chain, if the service tells it. */
  | { state: 'settled'; signature?: string }
  /** `unknownClaimId`: this claim was signed, and nobody could tell yet whether it pays. */
  | { state: 'failed'; errorCode: ReferralClaimErrorCode; unknownClaimId?: string }

export const failed = (errorCode: ReferralClaimErrorCode): ClaimOutcome => ({ state: 'failed', errorCode })

function codeFor(reason: string | null | undefined): ReferralClaimErrorCode {
  if (reason === 'vault_underfunded') return 'vaultInsufficient'
  if (reason === 'claim_message_expired') return 'expired'
  return reason ? 'ineligible' : 'network'
}

/** How a claim has ended; undefined while it runs. */
export function outcomeFor({ state, signature, failureReason }: ReferralClaim): ClaimOutcome | undefined {
  if (state === 'settled') return { state, signature }
  if (state === 'rejected') return failed(codeFor(failureReason))
  if (state === 'failed_retryable') return failed('network')
  return undefined
}

/** Whether the service has said why it refuses. */
export const hasReason = (error: unknown): boolean => Boolean(readReferralErrorCode(error)) || readBlockers(error).length > 0

export function failureFor(error: unknown): ClaimOutcome {
  if (error instanceof ClaimSigningError) {
    logWarning('[referral] claim signing failed', error.failure)
    return failed('signingFailed')
  }
  if (isBlocked(error, 'vault_underfunded')) return failed('vaultInsufficient')
  const code = readReferralErrorCode(error)
  return failed(!code && readBlockers(error).length ? 'ineligible' : codeFor(code))
}
