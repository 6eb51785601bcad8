/*
 * Asks for first and last name as one step of the check. The fields start from earlier answers or,
 * failing these, from what the account knows; the resolver lets the form through once neither is
 * blank, and useStepEnd stores the trimmed names before it moves on or sends the application.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { FormField, useForm } from '@/ui/form'
import { useKycStore } from '../../issuer/kyc-store'
import { kycPrefill } from '../../prefill'
import { requires, StepForm, useStepEnd, type KycFormStepProps } from '../step-form'

type Name = { firstName: string; lastName: string }

const isComplete = requires<Name>('firstName', 'lastName')

export function KycNameScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  // Each name falls back on its own: with a stored first name and an empty last name, only the
  // last name comes from the account. This runs on the first render only.
  const [start] = useState(() => {
    const { firstName, lastName } = useKycStore.getState()
    const known = kycPrefill(me)
    return { firstName: firstName || known.firstName, lastName: lastName || known.lastName }
  })
  const form = useForm<Name>({ defaultValues: start, resolver: isComplete })
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })
  return (
    <StepForm
      {...frame}
      {...{ form, error, dismissError }}
      title={t('kyc.name.title')}
      subtitle={t('kyc.name.subtitle')}
      onSubmit={({ firstName, lastName }) => end({ firstName: firstName.trim(), lastName: lastName.trim() })}
    >
      {(['firstName', 'lastName'] as const).map((name) => (
        <FormField key={name} control={form.control} name={name}>
          {(field) => <InputField {...field} label={t(`kyc.name.${name}Label`)} placeholder={t(`kyc.name.${name}Placeholder`)} autoCapitalize="words" />}
        </FormField>
      ))}
    </StepForm>
  )
}
