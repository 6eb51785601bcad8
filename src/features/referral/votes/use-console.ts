/*
 * Keeps the state of the voting console: which vote each drawer is about, the reason typed for a
 * rejection, and one error message shared by all actions. `open` gives a drawer its target, and
 * `confirm` sends the ballot through the mutation for that kind of vote. Success clears the
 * target, while a failure becomes a text through `explain`. `busy` also covers a retraction;
 * `isVoting` covers ballots alone.
 */
import { useState } from 'react'
import type { VoteDecision } from '@/api'
import { useTranslation } from '@/i18n'
import { useCastPayoutVote, useCastRevocationVote, useCastWithdrawalVote, useRetractPayoutVote } from './use-cast-votes'
import { resolveAdminVoteErrorMessage } from './vote-error-message'
import type { AdminVoteItem, PayoutVote } from './vote-items'

const REJECT_REASON_MIN_LENGTH = 10

type Answers = { onSuccess: () => void; onError: (error: unknown) => void }

function useCastVote() {
  const payout = useCastPayoutVote()
  const revocation = useCastRevocationVote()
  const withdrawal = useCastWithdrawalVote()
  const cast = (vote: AdminVoteItem, ballot: { decision: VoteDecision; reason?: string }, answers: Answers) => {
    // The kind tells which id the vote has. Answers given to `mutate` run after the hook's own
    // callbacks, and only while the component is still mounted.
    if (vote.kind === 'payout') payout.mutate({ payoutId: vote.payoutId, ...ballot }, answers)
    else if (vote.kind === 'revoke') revocation.mutate({ allocationId: vote.allocationId, ...ballot }, answers)
    else withdrawal.mutate({ withdrawalId: vote.withdrawalId, ...ballot }, answers)
  }
  return { cast, isVoting: payout.isPending || revocation.isPending || withdrawal.isPending }
}

/** What an operator does on the console: one vote at a time. */
export function useConsole() {
  const { t } = useTranslation()
  const { cast, isVoting } = useCastVote()
  const retraction = useRetractPayoutVote()
  const [approveTarget, setApproveTarget] = useState<AdminVoteItem | null>(null)
  const [rejectTarget, setRejectTarget] = useState<AdminVoteItem | null>(null)
  const [rejectReason, setRejectReason] = useState('')
  const [error, setError] = useState<string | null>(null)
  const explain = (failure: unknown) => setError(resolveAdminVoteErrorMessage(failure, t))

  return {
    isVoting,
    busy: isVoting || retraction.isPending,
    /** Of the last action. It belongs to the reason of a rejection as long as that is asked for. */
    error,
    retract({ payoutId }: PayoutVote) {
      setError(null)
      retraction.mutate(payoutId, { onError: explain })
    },
    approval: {
      target: approveTarget,
      open(vote: AdminVoteItem) {
        setError(null)
        setApproveTarget(vote)
      },
      close: () => setApproveTarget(null),
      confirm() {
        if (!approveTarget) return
        // A failed approval closes its drawer. A failed rejection keeps its target, and with it
        // the typed reason for another try.
        const onError = (failure: unknown) => {
          setApproveTarget(null)
          explain(failure)
        }
        cast(approveTarget, { decision: 'approve' }, { onSuccess: () => setApproveTarget(null), onError })
      },
    },
    rejection: {
      target: rejectTarget,
      reason: rejectReason,
      open(vote: AdminVoteItem) {
        // A reason typed for one vote must not go out with the next.
        setRejectReason('')
        setError(null)
        setRejectTarget(vote)
      },
      /** The vote may be on its way already, and still tells if it fails. */
      close() {
        setError(null)
        setRejectTarget(null)
      },
      type(reason: string) {
        setRejectReason(reason)
        setError(null)
      },
      confirm() {
        const reason = rejectReason.trim()
        if (!rejectTarget) return
        // Measured after trimming, so spaces do not help: `  too short ` counts as 9 and is
        // refused, and the drawer stays open with the message.
        if (reason.length < REJECT_REASON_MIN_LENGTH) return setError(t('referral.admin.errors.reasonTooShort'))
        setError(null)
        cast(rejectTarget, { decision: 'reject', reason }, { onSuccess: () => setRejectTarget(null), onError: explain })
      },
    },
  }
}
