/*
 * Shows the referral page. Claiming leads straight to the claim only if the summary says the terms
 * are accepted; while there is no summary yet, it leads to the terms with gate=claim.
 */
import { useRouter } from 'expo-router'
import { useReferralSummary } from '@/features/referral'
import { ReferralScreen } from '@/features/referral/screens'
import { useGoBack } from '@/navigation'

export default function ProfileReferralRoute() {
  const router = useRouter()
  const { summary } = useReferralSummary()
  return (
    <ReferralScreen
      onBack={useGoBack()}
      onHowItWorksPress={() => router.push('/profile/referral/terms')}
      onClaimPress={() => router.push(summary?.termsAccepted ? '/profile/referral/claim' : '/profile/referral/terms?gate=claim')}
    />
  )
}
