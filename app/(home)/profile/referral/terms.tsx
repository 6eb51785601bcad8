import { useLocalSearchParams, useRouter } from 'expo-router'
import { ReferralTermsScreen } from '@/features/referral/screens'
import { useGoBack } from '@/navigation'

export default function ProfileReferralTermsRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { gate } = useLocalSearchParams()
  return <ReferralTermsScreen onBack={goBack} onAccepted={() => (gate === 'claim' ? router.replace('/profile/referral/claim') : goBack())} />
}
