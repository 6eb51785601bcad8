export { isReferralCodeAskable, normalizeReferralCode, REFERRAL_CODE_MAX_LENGTH, REFERRAL_CODE_MIN_LENGTH } from './access-code'
export { createClaimSubmitter } from './claim/claim-submitter'
export { useReferralStore } from './referral-store'
export { useAcceptReferralTerms } from './summary/use-accept-terms'
export { ONCHAIN_CLAIMABLE_QUERY_KEY, useClaimableBalance } from './summary/use-claimable-balance'
export { REFERRAL_ME_QUERY_KEY, useReferralMe, useReferralSummary } from './summary/use-referral-summary'
export { referralCodeCheckQueryKey, useReferralCodeCheck, type ReferralCodeCheckStatus } from './use-access-code-check'
export { useCastPayoutVote, useCastRevocationVote, useCastWithdrawalVote, useRetractPayoutVote } from './votes/use-cast-votes'
export {
  ADMIN_PAYOUT_VOTES_QUERY_KEY,
  ADMIN_REVOKE_VOTES_QUERY_KEY,
  ADMIN_WITHDRAWAL_VOTES_QUERY_KEY,
  useAdminPayoutVotes,
  useAdminRevokeVotes,
  useAdminVoteQueue,
  useAdminWithdrawalVotes,
} from './votes/use-vote-queue'
