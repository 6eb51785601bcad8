/*
 * Renders the referral admin screen and gives it the way back.
 */
import { ReferralAdminScreen } from '@/features/referral/screens'
import { useGoBack } from '@/navigation'

export default function ProfileReferralAdminRoute() {
  return <ReferralAdminScreen onBack={useGoBack()} />
}
