import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Form, SubmitButton, type FieldValues, type UseFormReturn } from '@/ui/form'
import { KycFlowLayout } from '../frame'
import { useKycStore, type KycForm } from '../issuer/kyc-store'
import { useKycApplicationSubmit, type KycSubmission } from '../issuer/submit-application'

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

type StepFormProps<Values extends FieldValues> = Pick<KycFormStepProps, 'onBack' | 'onContinueLater'> & {
  form: UseFormReturn<Values>
  title: string
  subtitle: string
  error: string | null
  dismissError: () => void
  onSubmit: (values: Values) => unknown
  children: ReactNode
}

export function StepForm<Values extends FieldValues>({ form, onSubmit, error, dismissError, children, ...frame }: StepFormProps<Values>) {
  const { t } = useTranslation()
  return (
    <Form form={form} onSubmit={onSubmit}>
      <KycFlowLayout {...frame} error={error} onErrorDismiss={dismissError} footer={<SubmitButton>{t('kyc.common.continue')}</SubmitButton>}>
        <View style={{ gap: 16 }}>{children}</View>
      </KycFlowLayout>
    </Form>
  )
}

type Faults<Values> = Partial<Record<keyof Values, { type: string }>>

/** What the check of a form gives back. */
export const checked = <Values extends FieldValues>(values: Values, errors: Faults<Values>) =>
  Object.keys(errors).length ? { values: {}, errors } : { values, errors: {} }

/** For a form that is valid once these fields are filled. Blanks alone fill nothing. */
export const requires =
  <Values extends FieldValues>(...fields: (keyof Values)[]) =>
  (values: Values) => {
    const empty = fields.filter((field) => !String(values[field] ?? '').trim())
    return checked(values, Object.fromEntries(empty.map((field) => [field, { type: 'required' }])) as Faults<Values>)
  }
