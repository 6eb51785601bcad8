/*
 * Sends an operator's votes to the service, with one mutation for each kind of vote and one that
 * takes a payout vote back. Claw-back and withdrawal votes are also noted in the local log once
 * they succeed, and the queues leave out what that log holds for the operator. Payout votes need
 * no note, since they come with the ids of those who voted.
 */
import { useMutation } from '@tanstack/react-query'
import { castPayoutVote, castRevocationVote, castWithdrawalVote, retractPayoutVote, useReferralAccess, type VoteDecision } from '@/api'
import { readAgain } from '@/api/query-client'
import { ADMIN_PAYOUT_VOTES_QUERY_KEY, ADMIN_REVOKE_VOTES_QUERY_KEY, ADMIN_WITHDRAWAL_VOTES_QUERY_KEY } from './use-vote-queue'
import { useAdminVoteLogStore } from './vote-log'

type Ballot = { decision: VoteDecision; reason?: string }

// Each queue is read again after a failure, too: a vote whose answer was lost may count, and the next try must see it.
export const useCastPayoutVote = () =>
  useMutation({
    mutationFn: ({ payoutId, decision, reason }: Ballot & { payoutId: string }) => castPayoutVote(payoutId, decision, reason),
    onSettled: () => readAgain(ADMIN_PAYOUT_VOTES_QUERY_KEY),
  })

export const useRetractPayoutVote = () =>
  useMutation({ mutationFn: (payoutId: string) => retractPayoutVote(payoutId), onSettled: () => readAgain(ADMIN_PAYOUT_VOTES_QUERY_KEY) })

export function useCastRevocationVote() {
  const { operatorId } = useReferralAccess()
  const recordVote = useAdminVoteLogStore((log) => log.recordVote)
  return useMutation({
    mutationFn: ({ allocationId, decision, reason }: Ballot & { allocationId: string }) => castRevocationVote(allocationId, decision, reason),
    // Noted only once the service has accepted it. Noted sooner, a vote that failed would hide its
    // item, and the operator could not try again.
    onSuccess: (_, { allocationId }) => recordVote(operatorId, allocationId),
    onSettled: () => readAgain(ADMIN_REVOKE_VOTES_QUERY_KEY, ADMIN_PAYOUT_VOTES_QUERY_KEY),
  })
}

export function useCastWithdrawalVote() {
  // May be null. The log then files the vote under its fallback key, where the queue looks for it
  // in the same way.
  const { operatorId } = useReferralAccess()
  const recordVote = useAdminVoteLogStore((log) => log.recordVote)
  return useMutation({
    mutationFn: ({ withdrawalId, decision, reason }: Ballot & { withdrawalId: string }) => castWithdrawalVote(withdrawalId, decision, reason),
    onSuccess: (_, { withdrawalId }) => recordVote(operatorId, withdrawalId),
    onSettled: () => readAgain(ADMIN_WITHDRAWAL_VOTES_QUERY_KEY),
  })
}
