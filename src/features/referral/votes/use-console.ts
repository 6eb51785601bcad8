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
  const [rejectError, setRejectError] = useState<string | null>(null)
  const [actionError, setActionError] = useState<string | null>(null)
  const showActionError = (error: unknown) => setActionError(resolveAdminVoteErrorMessage(error, t))

  return {
    isVoting,
    busy: isVoting || retraction.isPending,
    actionError,
    retract({ payoutId }: PayoutVote) {
      setActionError(null)
      retraction.mutate(payoutId, { onError: showActionError })
    },
    approval: {
      target: approveTarget,
      open(vote: AdminVoteItem) {
        setActionError(null)
        setApproveTarget(vote)
      },
      close: () => setApproveTarget(null),
      confirm() {
        if (!approveTarget) return
        setActionError(null)
        const onError = (error: unknown) => {
          setApproveTarget(null)
          showActionError(error)
        }
        cast(approveTarget, { decision: 'approve' }, { onSuccess: () => setApproveTarget(null), onError })
      },
    },
    rejection: {
      target: rejectTarget,
      reason: rejectReason,
      error: rejectError,
      open(vote: AdminVoteItem) {
        setRejectReason('')
        setRejectError(null)
        setRejectTarget(vote)
      },
      close: () => setRejectTarget(null),
      type(reason: string) {
        setRejectReason(reason)
        setRejectError(null)
      },
      confirm() {
        const reason = rejectReason.trim()
        if (!rejectTarget) return
        if (reason.length < REJECT_REASON_MIN_LENGTH) return setRejectError(t('referral.admin.errors.reasonTooShort'))
        setRejectError(null)
        setActionError(null)
        const onSuccess = () => {
          setRejectTarget(null)
          setRejectReason('')
        }
        cast(rejectTarget, { decision: 'reject', reason }, { onSuccess, onError: (error) => setRejectError(resolveAdminVoteErrorMessage(error, t)) })
      },
    },
  }
}
