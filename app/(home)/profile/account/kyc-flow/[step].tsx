/*
 * Shows the KYC step named in the address and turns the screen's events into navigation. Going on
 * pushes the next step, while replacing and restarting go through replaceSteps. Every address
 * built here carries returnTo, so the way out is not lost between steps.
 */
import { useRouter } from 'expo-router'
import { getFirstKycStep, isKycStep, resolveKycReturnTo, type KycStep } from '@/features/kyc'
import { KycFlowRouteScreen } from '@/features/kyc/screens'
import { useGoBack, useLeaveFlow, useReplaceSteps, useRouteParams } from '@/navigation'

export default function KycFlowStepRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const leaveFlow = useLeaveFlow()
  const replaceSteps = useReplaceSteps()
  const { step, ...parameters } = useRouteParams()
  // When this is nullish, an exit leads to the account page, and so does a finish unless its
  // verdict is 'approved', which leads to '/'.
  const returnTo = resolveKycReturnTo(parameters.returnTo)
  const at = (next: KycStep) => ({ pathname: '/profile/account/kyc-flow/[step]', params: { step: next, returnTo } }) as const
  return (
    <KycFlowRouteScreen
      mode="profile"
      step={isKycStep(step) ? step : getFirstKycStep()}
      onNavigate={(next) => router.push(at(next))}
      onNavigateReplace={(next) => replaceSteps(at(next))}
      onNavigateBack={goBack}
      onExit={() => leaveFlow(returnTo ?? '/profile/account')}
      onFinish={(verdict) => leaveFlow(returnTo ?? (verdict === 'approved' ? '/' : '/profile/account'))}
      onRestart={() => replaceSteps(at(getFirstKycStep()))}
    />
  )
}
