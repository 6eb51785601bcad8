import { useRouter } from 'expo-router'
import { DueKycHostedScreen } from '@/features/kyc/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function DueKycHostedRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  return <DueKycHostedScreen dueDiligenceId={useRouteParams().requestId} onBack={goBack} onStatus={() => router.replace('/profile/account/kyc-due')} />
}
