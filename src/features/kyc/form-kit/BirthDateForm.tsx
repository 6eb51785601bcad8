/*
 * Asks for a date of birth and hands it on as it was typed. Three checks share
 * validateKycBirthDate: the resolver holds back incomplete and invalid dates, isWhole tells the
 * field when the text is complete, and save opens the alert instead of submitting when the person
 * is too young.
 */
import { useState } from 'react'
import { TooYoungAlert } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { DateInput } from '@/ui'
import { FormField, useForm } from '@/ui/form'
import { validateKycBirthDate } from '../birth-date'
import { checked } from './rules'
import { StepForm, type StepFrame } from './StepForm'

type Born = { dateOfBirth: string }

/** Whoever is too young may go on, and is told then. */
function isDate(values: Born) {
  const verdict = validateKycBirthDate(values.dateOfBirth)
  // 'too-young' yields no fault here, because a fault would stop the form before save could open
  // the alert.
  return checked(values, verdict === 'incomplete' || verdict === 'invalid' ? { dateOfBirth: { type: verdict } } : {})
}

/**
 * Invalid and too young dates count as whole too, as nothing more has to be typed.
 */
const isWhole = (text: string) => validateKycBirthDate(text) !== 'incomplete'

type BirthDateFormProps = StepFrame & {
  /** What it begins with, "05.03.1990" or nothing. */
  start: string
  /** Hears of nobody who is too young. */
  onSubmit: (dateOfBirth: string) => unknown
}

export function BirthDateForm({ start, onSubmit, ...frame }: BirthDateFormProps) {
  const { t } = useTranslation()
  const form = useForm<Born>({ defaultValues: { dateOfBirth: start }, resolver: isDate })
  const [isTooYoung, setTooYoung] = useState(false)
  const save = ({ dateOfBirth }: Born) => (validateKycBirthDate(dateOfBirth) === 'too-young' ? setTooYoung(true) : onSubmit(dateOfBirth))
  return (
    <>
      <StepForm {...frame} form={form} title={t('kyc.dob.title')} subtitle={t('kyc.dob.subtitle')} onSubmit={save}>
        <FormField control={form.control} name="dateOfBirth" errors={{ invalid: t('kyc.dob.invalid') }} isComplete={isWhole}>
          {(field) => <DateInput {...field} placeholder={t('kyc.dob.placeholder')} />}
        </FormField>
      </StepForm>
      <TooYoungAlert texts="kyc.dob" open={isTooYoung} onClose={() => setTooYoung(false)} />
    </>
  )
}
