/*
 * Shows the referral terms. With gate=claim, accepting replaces this page with the claim, so going
 * back from there skips the terms; otherwise accepting goes back.
 */
import { useRouter } from 'expo-router'
import { ReferralTermsScreen } from '@/features/referral/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function ProfileReferralTermsRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { gate } = useRouteParams()
  return <ReferralTermsScreen onBack={goBack} onAccepted={() => (gate === 'claim' ? router.replace('/profile/referral/claim') : goBack())} />
}
