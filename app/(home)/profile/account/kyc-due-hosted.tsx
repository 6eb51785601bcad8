import { useLocalSearchParams } from 'expo-router'
import { DueKycHostedScreen } from '@/features/kyc/screens'
import { normalizeRouteParam, useGoBack } from '@/navigation'

export default function DueKycHostedRoute() {
  const goBack = useGoBack()
  return <DueKycHostedScreen dueDiligenceId={normalizeRouteParam(useLocalSearchParams().requestId)} onBack={goBack} />
}
