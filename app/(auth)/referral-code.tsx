import { Redirect } from 'expo-router'
import { ReferralCodeScreen } from '@/features/onboarding'
import { REFERRAL_DISABLED } from '@/platform/feature-flags'

export default function ReferralCodeRoute() {
  return REFERRAL_DISABLED ? <Redirect href="/" /> : <ReferralCodeScreen />
}
