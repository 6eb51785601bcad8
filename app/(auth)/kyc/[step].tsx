/*
 * Runs the identity check as one step of the registration, with a page for each of its own steps.
 * Moving on pushes a page or replaces the current one, and both leaving and finishing hand over to
 * the onboarding's next step.
 */
import { useRouter } from 'expo-router'
import { getFirstKycStep, isKycStep, useKycStore, type KycStep } from '@/features/kyc'
import { KycFlowRouteScreen } from '@/features/kyc/screens'
import { useOnboardingNavigation } from '@/features/onboarding'
import { useGoBack, useReplaceSteps, useRouteParams } from '@/navigation'
import { markIssueCardOnHome } from '@/session'
import { Toast } from '@/ui'

const at = (step: KycStep) => ({ pathname: '/kyc/[step]', params: { step } }) as const

export default function RegistrationKycStepRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const replaceSteps = useReplaceSteps()
  const { skipCurrentStep, error } = useOnboardingNavigation()
  const { step } = useRouteParams()
  // The stored answers are cleared first, whatever the verdict was, and then the onboarding moves
  // past 'kyc'.
  const leave = () => {
    useKycStore.getState().clear()
    void skipCurrentStep('kyc', replaceSteps)
  }
  return (
    <>
      <KycFlowRouteScreen
        mode="registration"
        step={isKycStep(step) ? step : getFirstKycStep()}
        onNavigate={(next) => router.push(at(next))}
        onNavigateReplace={(next) => replaceSteps(at(next))}
        onNavigateBack={goBack}
        onBackOut={goBack}
        onExit={leave}
        onFinish={(verdict) => {
          // Only an approval leaves the mark for home to offer a card; any other verdict just
          // moves on.
          if (verdict === 'approved') markIssueCardOnHome()
          leave()
        }}
        onRestart={() => replaceSteps(at(getFirstKycStep()))}
      />
      <Toast visible={error !== null} message={error ?? ''} tone="error" />
    </>
  )
}
