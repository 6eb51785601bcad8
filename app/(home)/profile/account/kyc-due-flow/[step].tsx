/*
 * Runs the due identity check step by step, with an unknown step falling back to the first. It can
 * also hand over to the hosted check, which takes this page's place.
 */
import { useRouter } from 'expo-router'
import { getFirstDueKycStep, isDueKycStep, resolveKycReturnTo, type DueKycStep } from '@/features/kyc'
import { DueKycFlowRouteScreen } from '@/features/kyc/screens'
import { useGoBack, useLeaveFlow, useReplaceSteps, useRouteParams } from '@/navigation'

export default function DueKycFlowStepRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const replaceSteps = useReplaceSteps()
  const { step, ...parameters } = useRouteParams()
  // Where to go afterwards, if the address names a place that is accepted. It outranks the
  // verdict: without it, an approval ends at home, and anything else at the account page.
  const returnTo = resolveKycReturnTo(parameters.returnTo)
  // Each step passes returnTo on, or the next page would forget it.
  const at = (next: DueKycStep) => ({ pathname: '/profile/account/kyc-due-flow/[step]', params: { step: next, returnTo } }) as const
  return (
    <DueKycFlowRouteScreen
      step={isDueKycStep(step) ? step : getFirstDueKycStep()}
      onNavigate={(next) => router.push(at(next))}
      onNavigateReplace={(next) => replaceSteps(at(next))}
      onNavigateBack={goBack}
      onExit={() => leaveFlow(returnTo ?? '/profile/account')}
      onFinish={(verdict) => leaveFlow(returnTo ?? (verdict === 'approved' ? '/' : '/profile/account'))}
      onRestart={() => replaceSteps(at(getFirstDueKycStep()))}
      onUseHosted={() => router.replace({ pathname: '/profile/account/kyc-due-hosted', params: { returnTo } })}
    />
  )
}
