/*
 * Joins a form with the KYC layout, so that a step supplies only its fields, texts and submit
 * handler. The Form encloses the whole layout because the submit button sits in the footer,
 * outside the children, and belongs to the same form. What is left of the frame, such as title and
 * error, passes through to the layout.
 */
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Form, SubmitButton, type FieldValues, type UseFormReturn } from '@/ui/form'
import { KycFlowLayout } from '../frame'
import type { KycFlowHeaderProps } from '../frame/KycFlowHeader'

/** The frame of a form: its ways out, and what went wrong at the last Continue. */
export type StepFrame = KycFlowHeaderProps & { error?: string | null; dismissError?: () => void }

type StepFormProps<Values extends FieldValues> = StepFrame & {
  form: UseFormReturn<Values>
  title: string
  subtitle: string
  onSubmit: (values: Values) => unknown
  children: ReactNode
}

export function StepForm<Values extends FieldValues>({ form, onSubmit, dismissError, children, ...frame }: StepFormProps<Values>) {
  const { t } = useTranslation()
  return (
    <Form form={form} onSubmit={onSubmit}>
      <KycFlowLayout {...frame} onErrorDismiss={dismissError} footer={<SubmitButton>{t('kyc.common.continue')}</SubmitButton>}>
        <View style={{ gap: 16 }}>{children}</View>
      </KycFlowLayout>
    </Form>
  )
}
