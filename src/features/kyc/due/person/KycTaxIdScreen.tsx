/*
 * Asks for whichever national numbers the stored requirements name, one field for each. The keys
 * are found once and then drive the starting values, the validation, the fields and what is sent.
 * Typed numbers go through the store on their way to the provider, so coming back to the page
 * shows them again.
 */
import { useState } from 'react'
import { submitKycInfo } from '@/api'
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { FormField, useForm } from '@/ui/form'
import { requires, StepForm } from '../../form-kit'
import { findNationalIdFields, type NationalIdKey } from '../../requirement-tree'
import { useKycStep } from '../../use-kyc-step'
import { sendToCheck } from '../check'
import { useDueKycStore } from '../due-store'

type NationalIds = Partial<Record<NationalIdKey, string>>

/** The numbers by which people are known where they live. Their forms are the provider's business. */
export function KycTaxIdScreen({ onBack, onContinue }: { onBack: () => void; onContinue: () => void }) {
  const { t } = useTranslation()
  // Held from the first render. Read on each render, the list could change under the open form
  // once the store has newer requirements.
  const [keys] = useState(() => findNationalIdFields(useDueKycStore.getState().requirements))
  const [start] = useState((): NationalIds => {
    const { nationalIds } = useDueKycStore.getState()
    // A number that was never given starts as an empty string, so each field has a value from the
    // beginning.
    return Object.fromEntries(keys.map((key) => [key, nationalIds[key] ?? '']))
  })
  const form = useForm<NationalIds>({ defaultValues: start, resolver: requires<NationalIds>(...keys) })
  const { submit, error, dismissError } = useKycStep()

  const send = (typed: NationalIds) => {
    // Built from the keys alone, so nothing else in the form is sent. The `!` rests on the
    // starting values and on `requires`, which cover the same keys.
    const nationalIds: NationalIds = Object.fromEntries(keys.map((key) => [key, typed[key]!.trim()]))
    useDueKycStore.getState().set({ nationalIds })
    return submit(() => sendToCheck(() => submitKycInfo(nationalIds)), onContinue)
  }
  return (
    <StepForm {...{ onBack, form, error, dismissError }} title={t('kycDue.taxId.title')} subtitle={t('kycDue.taxId.subtitle')} onSubmit={send}>
      {keys.map((key) => (
        <FormField key={key} control={form.control} name={key}>
          {(field) => (
            <InputField
              {...field}
              label={t(`kycDue.nationalId.labels.${key}`)}
              placeholder={t(`kycDue.nationalId.placeholders.${key}`)}
              keyboardType="numbers-and-punctuation"
            />
          )}
        </FormField>
      ))}
    </StepForm>
  )
}
