export { ReferralCodeScreen as default } from '@/features/onboarding/screens'
