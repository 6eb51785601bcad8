/*
 * Lets operators look through what awaits a decision and vote on it: payouts to partners,
 * revocations of on-chain allocations, and on-chain withdrawals. Paths grow from three list
 * constants, `one` adds the id, and the three functions that cast a vote end in `vote`, which
 * posts to `/votes` beneath its subject. Nothing is kept here between calls; the answers go
 * straight to the caller.
 */
import { referralFetch } from './client/http'
import type { MinorUnits, ReferralPage } from './referral'
import { withQuery } from './with-query'

export type VoteDecision = 'approve' | 'reject'

export type ReferralPayout = {
  id: string
  partnerId: string
  partnerEmail?: string
  amountMinor: MinorUnits
  currency: string
  /** "202507" */
  period?: string
  /** Absent: nobody is asked. A retracted vote does not count. */
  voting?: { votes?: { adminId: string; decision: VoteDecision; retractedAt?: string }[]; requiredApprovals: number }
}

export type Voting = {
  /** "open" while votes are taken. */
  state: string
  /**
   * The counts may be absent, which is not the same as zero votes.
   */
  approvals?: number
  rejections?: number
  requiredApprovals?: number
  /** Operators who may not vote on this. */
  excludedAdminIds?: string[]
}

export type AllocationRevocation = {
  /**
   * The amount is text, so that digits beyond the exact range of a number are not lost.
   */
  allocation: { id: string; payoutId: string; partnerId: string; beneficiaryAddress: string; amountBaseUnits: string }
  reason?: string
  voting: Voting
}

export type OnchainWithdrawal = { id: string; destinationAddress: string; amountBaseUnits: string; reason: string; voting: Voting }

const PAYOUTS = '/admin/payouts'
const ALLOCATIONS = '/admin/onchain/allocations'
const WITHDRAWALS = '/admin/onchain/withdrawals'

/**
 * Encoding keeps an id within one path segment: "a/b" becomes "a%2Fb" and cannot lead to another
 * endpoint.
 */
const one = (list: string, id: string): string => `${list}/${encodeURIComponent(id)}`

/**
 * An empty reason turns into undefined, which `JSON.stringify` leaves out: approving with '' sends
 * only {"decision":"approve"}.
 */
const vote = (subject: string, decision: VoteDecision, reason?: string): Promise<unknown> =>
  referralFetch(`${subject}/votes`, { method: 'POST', body: JSON.stringify({ decision, reason: reason || undefined }) })

/**
 * The default `{}` allows a call without arguments. The filters appear in the query in the order
 * written here, whatever order the caller used.
 */
export const listAdminPayouts = ({
  cursor,
  limit,
  partnerId,
  state,
  votingStatus,
}: { cursor?: string; limit?: number; partnerId?: string; state?: string; votingStatus?: string } = {}): Promise<ReferralPage<ReferralPayout>> =>
  referralFetch(withQuery(PAYOUTS, { cursor, limit, partnerId, state, votingStatus }))

export const castPayoutVote = (payoutId: string, decision: VoteDecision, reason?: string): Promise<unknown> => vote(one(PAYOUTS, payoutId), decision, reason)

/**
 * `me` stands where an id would, so the caller need not know which vote or operator it is.
 */
export const retractPayoutVote = (payoutId: string): Promise<unknown> => referralFetch(`${one(PAYOUTS, payoutId)}/votes/me`, { method: 'DELETE' })

/**
 * The rows are typed with their id only; `getAllocationRevocation` takes that id and brings
 * amount, reason and votes.
 */
export const listAdminAllocations = ({ cursor, limit, state }: { cursor?: string; limit?: number; state?: string } = {}): Promise<ReferralPage<{ id: string }>> =>
  referralFetch(withQuery(ALLOCATIONS, { cursor, limit, state }))

export const getAllocationRevocation = (allocationId: string): Promise<AllocationRevocation> => referralFetch(`${one(ALLOCATIONS, allocationId)}/revoke`)

/**
 * The vote is about the revocation, not the allocation, so `/revoke` comes before `/votes`:
 * allocation "a" gives `/admin/onchain/allocations/a/revoke/votes`.
 */
export const castRevocationVote = (allocationId: string, decision: VoteDecision, reason?: string): Promise<unknown> =>
  vote(`${one(ALLOCATIONS, allocationId)}/revoke`, decision, reason)

/** Those in the state "voting" take votes. */
export const listAdminWithdrawals = ({ cursor, limit }: { cursor?: string; limit?: number } = {}): Promise<ReferralPage<{ id: string; state: string }>> =>
  referralFetch(withQuery(WITHDRAWALS, { cursor, limit }))

export const getAdminWithdrawal = (withdrawalId: string): Promise<OnchainWithdrawal> => referralFetch(one(WITHDRAWALS, withdrawalId))

export const castWithdrawalVote = (withdrawalId: string, decision: VoteDecision, reason?: string): Promise<unknown> =>
  vote(one(WITHDRAWALS, withdrawalId), decision, reason)
