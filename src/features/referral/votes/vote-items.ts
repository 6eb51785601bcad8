/*
 * Turns what the service tells of payouts, claw-backs and withdrawals into the items that the
 * console shows, told apart by `kind`. For a payout the single votes are counted here, which also
 * yields the operator's own standing. For the other two the totals are taken over, and only the
 * right to vote is worked out. Amounts become texts and addresses are shortened for display, while
 * the ids stay whole, as casting needs them.
 */
import { referralBaseUnitsToMoney, referralMinorToMoney, type AllocationRevocation, type OnchainWithdrawal, type ReferralPayout, type Voting } from '@/api'
import { shortenAddress } from '@/features/movements'

/** The operator's own vote on a payout. */
export type VoteStanding = 'open' | 'approved' | 'rejected'

type Common = {
  /** "1.23" */
  amount: string
  /** Empty where nobody knows it. */
  currency: string
  approvals: number
  rejections: number
  requiredApprovals: number
}

export type PayoutVote = Common & { kind: 'payout'; payoutId: string; partnerId: string; partnerLabel: string; period?: string; standing: VoteStanding }
export type RevokeVote = Common & {
  kind: 'revoke'
  allocationId: string
  payoutId: string
  partnerId: string
  partnerLabel: string
  beneficiary: string
  reason?: string
  canVote: boolean
}
export type WithdrawalVote = Common & { kind: 'withdrawal'; withdrawalId: string; destination: string; reason: string; canVote: boolean }

/** One open vote, as the console shows it. */
export type AdminVoteItem = PayoutVote | RevokeVote | WithdrawalVote
export type AdminVoteKind = AdminVoteItem['kind']

/** Without `voting` nobody is asked. */
export function payoutVotes(payouts: readonly ReferralPayout[], operatorId: string | null): PayoutVote[] {
  return payouts.flatMap(({ id, partnerId, partnerEmail, amountMinor, currency, period, voting }) => {
    if (!voting) return []
    // A retracted vote drops out before anything is counted, so whoever took theirs back stands at
    // `open` again.
    const counted = (voting.votes ?? []).filter(({ retractedAt }) => !retractedAt)
    // The first vote that still stands decides: a rejection followed by an approval gives
    // `rejected`, though both enter the counts. Without an operator id no vote is one's own.
    const own = operatorId ? counted.find(({ adminId }) => adminId === operatorId) : undefined
    const count = (wanted: string) => counted.filter(({ decision }) => decision === wanted).length
    return {
      kind: 'payout' as const,
      payoutId: id,
      partnerId,
      partnerLabel: partnerEmail || partnerId,
      amount: referralMinorToMoney(amountMinor),
      currency,
      period,
      approvals: count('approve'),
      rejections: count('reject'),
      requiredApprovals: voting.requiredApprovals,
      standing: !own ? ('open' as const) : own.decision === 'approve' ? ('approved' as const) : ('rejected' as const),
    }
  })
}

/**
 * Totals that are missing become 0, so the tally has numbers to compare.
 */
const tally = ({ approvals = 0, rejections = 0, requiredApprovals = 0 }: Voting) => ({ approvals, rejections, requiredApprovals })

/**
 * Bars only a known operator who is on the list. A null id or a missing list gives true.
 */
const mayVote = ({ excludedAdminIds }: Voting, operatorId: string | null): boolean => !operatorId || !excludedAdminIds?.includes(operatorId)

/**
 * The currency is filled in later by `useAdminVoteQueue`. The partner's id serves as the label,
 * and an empty reason becomes undefined.
 */
export const revokeVote = ({ allocation, reason, voting }: AllocationRevocation, operatorId: string | null): RevokeVote => ({
  kind: 'revoke',
  allocationId: allocation.id,
  payoutId: allocation.payoutId,
  partnerId: allocation.partnerId,
  partnerLabel: allocation.partnerId,
  beneficiary: shortenAddress(allocation.beneficiaryAddress),
  amount: referralBaseUnitsToMoney(allocation.amountBaseUnits),
  currency: '',
  reason: reason || undefined,
  ...tally(voting),
  canVote: mayVote(voting, operatorId),
})

export const withdrawalVote = ({ id, destinationAddress, amountBaseUnits, reason, voting }: OnchainWithdrawal, operatorId: string | null): WithdrawalVote => ({
  kind: 'withdrawal',
  withdrawalId: id,
  destination: shortenAddress(destinationAddress),
  amount: referralBaseUnitsToMoney(amountBaseUnits),
  currency: '',
  reason,
  ...tally(voting),
  canVote: mayVote(voting, operatorId),
})
