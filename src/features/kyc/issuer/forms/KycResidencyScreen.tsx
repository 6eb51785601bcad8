/*
 * Asks for nationality and tax residence and saves both to the person's record. Unlike the forms
 * that end with useStepEnd, it sends no application: save puts the answers in the store, then
 * hands the saving and onContinue to submit from useKycStep. A refused save shows its error and
 * keeps the person on the step.
 */
import { useState } from 'react'
import { updateMe, useMe, USER_ME_QUERY_KEY } from '@/api'
import { useTranslation } from '@/i18n'
import { FormChoice, useForm } from '@/ui/form'
import { CountryField, requires, StepForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { renewed } from '../../renewed'
import { useKycStep } from '../../use-kyc-step'
import { useKycStore } from '../kyc-store'
import type { KycFormStepProps } from './step-end'

type Residency = { nationality: string | null; taxResidence: string | null }

const isComplete = requires<Residency>('nationality', 'taxResidence')

/** Both countries go to the person's record: the application has no place for them. */
async function saveResidency({ nationality, taxResidence }: Residency): Promise<void> {
  // The record is changed before its query is renewed, or the renewal could bring back the old
  // countries. The ! marks rely on isComplete.
  await updateMe({ nationality: nationality!, taxResidenceCountry: taxResidence! })
  await renewed(USER_ME_QUERY_KEY)
}

export function KycResidencyScreen({ onContinue, ...frame }: Omit<KycFormStepProps, 'submission'>) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  const [start] = useState(() => {
    const { nationality, taxResidence } = useKycStore.getState()
    const known = kycPrefill(me)
    // Each country falls back by itself, so one may come from the store and the other from the
    // record.
    return { nationality: nationality ?? known.nationality, taxResidence: taxResidence ?? known.taxResidence }
  })
  const form = useForm<Residency>({ defaultValues: start, resolver: isComplete })
  const { submit, error, dismissError } = useKycStep()

  const save = (residency: Residency) => {
    // Kept before the request, so the answers outlast a refusal.
    useKycStore.getState().set(residency)
    return submit(() => saveResidency(residency), onContinue)
  }
  return (
    <StepForm {...frame} {...{ form, error, dismissError }} title={t('kyc.residency.title')} subtitle={t('kyc.residency.subtitle')} onSubmit={save}>
      {(['nationality', 'taxResidence'] as const).map((name) => {
        const label = t(`kyc.residency.${name}Label`)
        return (
          <FormChoice key={name} control={form.control} name={name}>
            {(choice) => <CountryField {...choice} label={label} title={label} />}
          </FormChoice>
        )
      })}
    </StepForm>
  )
}
