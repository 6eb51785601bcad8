/*
 * Asks which country issued the person's national number and what that number is. The form starts
 * from the stored answers, with the person's record filling in a number that was not given yet. On
 * submit the country and the trimmed number go to end from useStepEnd, which puts them in the
 * store and then sends the application if a submission was handed in, or calls onContinue if not.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { FormChoice, FormField, useForm, useWatch } from '@/ui/form'
import { CountryField, requires, StepForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStore } from '../kyc-store'
import { useStepEnd, type KycFormStepProps } from './step-end'

type NationalId = { countryOfIssue: string | null; nationalId: string }

const isComplete = requires<NationalId>('countryOfIssue', 'nationalId')

export function KycNationalIdScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  const [start] = useState(() => {
    const { countryOfIssue, nationality, taxResidence, country, nationalId } = useKycStore.getState()
    // Countries are null until answered but the number is '', hence ?? for the one and || for the
    // other. With no country of issue or nationality stored, a taxResidence of 'PT' is proposed
    // even if country is 'GR'.
    return { countryOfIssue: countryOfIssue ?? nationality ?? taxResidence ?? country, nationalId: nationalId || kycPrefill(me).taxId }
  })
  const form = useForm<NationalId>({ defaultValues: start, resolver: isComplete })
  const isAmerican = useWatch({ control: form.control, name: 'countryOfIssue' }) === 'US'
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })
  return (
    <StepForm
      {...frame}
      {...{ form, error, dismissError }}
      title={t('kyc.nationalId.title')}
      subtitle={t('kyc.nationalId.subtitle')}
      onSubmit={({ countryOfIssue, nationalId }) => end({ countryOfIssue, nationalId: nationalId.trim() })}
    >
      <FormChoice control={form.control} name="countryOfIssue">
        {(choice) => <CountryField {...choice} label={t('kyc.nationalId.countryLabel')} title={t('kyc.country.pickerTitle')} />}
      </FormChoice>
      <FormField control={form.control} name="nationalId">
        {(field) => (
          <InputField
            {...field}
            label={t('kyc.nationalId.label')}
            placeholder={t(isAmerican ? 'kyc.nationalId.placeholderUs' : 'kyc.nationalId.placeholder')}
            keyboardType="numbers-and-punctuation"
          />
        )}
      </FormField>
    </StepForm>
  )
}
