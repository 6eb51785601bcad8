export { ReferralClaimResultScreen } from './claim/ReferralClaimResultScreen'
export { ReferralClaimScreen } from './claim/ReferralClaimScreen'
export { ReferralScreen } from './dashboard/ReferralScreen'
export { ReferralTermsScreen } from './terms/ReferralTermsScreen'
