export { ReferralCodeScreen } from './ReferralCodeScreen'
