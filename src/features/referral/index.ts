export { isReferralCodeAskable, normalizeReferralCode, REFERRAL_CODE_MAX_LENGTH, REFERRAL_CODE_MIN_LENGTH } from './access-code'
export { useReferralStore } from './referral-store'
export { referralCodeCheckQueryKey, useReferralCodeCheck, type ReferralCodeCheckStatus } from './use-access-code-check'
