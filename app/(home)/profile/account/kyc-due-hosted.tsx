import { DueKycHostedScreen } from '@/features/kyc/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function DueKycHostedRoute() {
  const goBack = useGoBack()
  return <DueKycHostedScreen dueDiligenceId={useRouteParams().requestId} onBack={goBack} />
}
