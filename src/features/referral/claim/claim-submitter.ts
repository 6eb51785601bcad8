import { getReferralClaim, isRefusal, requestReferralClaim, submitReferralClaimSignature, type ReferralClaim } from '@/api'
import { beginRun, untilFinal, type ReadPasscode, type Run } from '@/features/payments'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { failed, failureFor, hasReason, outcomeFor, type ClaimOutcome, type ReferralClaimErrorCode } from './claim-outcome'
import { signClaimMessage } from './sign-claim'

/** "checking": the signature is being prepared. "submitted": it is on its way, or the service is asked what became of it. */
export type ClaimProgress = 'checking' | 'submitted'

/**
 * One attempt. It never fails; `unknownClaimId` is the claim of which the last one could not tell whether it pays.
 * `isEarlier`: that claim has ended, or goes on, and no other one was asked for.
 */
export type SubmitClaim = (onProgress: (progress: ClaimProgress) => void, unknownClaimId?: string) => Promise<ClaimOutcome & { isEarlier?: boolean }>

type Attempt = { run: Run; onProgress: (progress: ClaimProgress) => void; resolvePasscode: ReadPasscode }

export const createClaimSubmitter =
  (resolvePasscode: ReadPasscode): SubmitClaim =>
  async (onProgress, unknownClaimId) => {
    const attempt = { run: beginRun(), onProgress, resolvePasscode }
    try {
      const earlier = unknownClaimId && (await resumed(attempt, unknownClaimId))
      return earlier ? { ...earlier, isEarlier: true } : await begun(attempt)
    } catch (error) {
      return failureFor(error)
    }
  }

async function begun(attempt: Attempt): Promise<ClaimOutcome> {
  const claim = await attempt.run.step(requestReferralClaim)
  if (outcomeFor(claim) || !claim.unsignedMessage) return followed(attempt, claim)

  attempt.onProgress('checking')
  // A signature that comes later than this is never sent.
  const signature = await lostAfter(REQUEST_LOST_AFTER_MS, signed(attempt, claim.unsignedMessage))
  if (!signature) return failed('signingFailed')
  attempt.onProgress('submitted')
  return submitted(attempt, claim.id, signature)
}

async function signed({ run, resolvePasscode }: Attempt, message: string): Promise<string | null> {
  const passcode = await run.step(resolvePasscode)
  return passcode ? run.step(() => signClaimMessage(message, passcode)) : null
}

async function submitted(attempt: Attempt, id: string, signature: string): Promise<ClaimOutcome> {
  let answer: ReferralClaim | null
  try {
    answer = await attempt.run.step(() => submitReferralClaimSignature(id, signature))
  } catch (error) {
    return isRefusal(error) && hasReason(error) ? failureFor(error) : afterLostAnswer(attempt, id, error)
  }
  return answer?.state ? followed(attempt, { ...answer, id: answer.id || id }) : afterLostAnswer(attempt, id)
}

/** The money may be on its way, so the claim itself has to tell. */
async function afterLostAnswer(attempt: Attempt, id: string, error?: unknown): Promise<ClaimOutcome> {
  const claim = await read(attempt, id)
  if (!claim) return unknown(id)
  return isToBeSigned(claim) ? failureFor(error) : followed(attempt, claim)
}

/** Undefined: that claim does not pay, and another one may. */
async function resumed(attempt: Attempt, id: string): Promise<ClaimOutcome | undefined> {
  const claim = await read(attempt, id)
  if (!claim) return unknown(id)
  const mayPay = claim.state === 'settled' || !(outcomeFor(claim) || isToBeSigned(claim))
  return mayPay ? followed(attempt, claim) : undefined
}

const unknown = (unknownClaimId: string, errorCode: ReferralClaimErrorCode = 'network'): ClaimOutcome => ({ state: 'failed', errorCode, unknownClaimId })

const isToBeSigned = (claim: ReferralClaim): boolean => !outcomeFor(claim) && Boolean(claim.unsignedMessage)

const read = ({ run }: Attempt, id: string): Promise<ReferralClaim | null> =>
  run.step(() =>
    getReferralClaim(id).then(
      (claim) => (claim?.state ? claim : null),
      () => null,
    ),
  )

/** Asks until the claim has ended. What is known of it already counts as the first answer. */
async function followed({ run, onProgress }: Attempt, claim: ReferralClaim): Promise<ClaimOutcome> {
  const known = outcomeFor(claim)
  if (known) return known
  onProgress('submitted')
  let answer: Promise<ReferralClaim> | undefined = Promise.resolve(claim)
  const ask = () => {
    const first = answer
    answer = undefined
    return first ?? getReferralClaim(claim.id)
  }
  const { final } = await untilFinal(run, ask, (status) => outcomeFor(status) !== undefined)
  return (final && outcomeFor(final)) ?? unknown(claim.id, 'stillProcessing')
}
