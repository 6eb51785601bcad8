/*
 * Shows the hosted identity check. Its status page replaces it, so Back does not return here, and
 * receives returnTo for the way onward.
 */
import { useRouter } from 'expo-router'
import { DueKycHostedScreen } from '@/features/kyc/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function DueKycHostedRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { requestId, returnTo } = useRouteParams()
  return <DueKycHostedScreen dueDiligenceId={requestId} onBack={goBack} onStatus={() => router.replace({ pathname: '/profile/account/kyc-due', params: { returnTo } })} />
}
