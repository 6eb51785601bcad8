import { useKycStore, type KycForm } from '../kyc-store'
import { useKycApplicationSubmit, type KycSubmission } from '../submit-application'

/** What the flow hands to each of its forms. */
export type KycFormStepProps = {
  onBack: () => void
  onContinueLater?: () => void
  onContinue: () => void
  /** Only for the form with which the application is sent. */
  submission?: KycSubmission
}

/** Keeps the answers, since the application is made of them, and leads on or sends it. */
export function useStepEnd({ onContinue, submission }: Pick<KycFormStepProps, 'onContinue' | 'submission'>) {
  const { submit, loading, error, dismissError } = useKycApplicationSubmit()
  const end = (answers: Partial<KycForm>) => {
    useKycStore.getState().set(answers)
    return submission ? submit(submission) : onContinue()
  }
  return { end, loading, error, dismissError }
}
