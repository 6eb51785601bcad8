/*
 * Asks for the date of birth as one step of the check. The form's resolver holds back only
 * unfinished or invalid dates; one that is too young passes it and is caught on saving, where an
 * alert opens in place of the next step. An accepted date goes through useStepEnd into the KYC
 * store, after which the flow moves on or the application is sent.
 */
import { useState } from 'react'
import { useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { AlertModal, DateInput, SheetIconBadge, Text } from '@/ui'
import { FormField, useForm } from '@/ui/form'
import { colors, typographyStyles } from '@/ui/tokens'
import { KYC_MIN_AGE_YEARS, validateKycBirthDate } from '../../birth-date'
import { useKycStore } from '../../issuer/kyc-store'
import { kycPrefill } from '../../prefill'
import { checked, StepForm, useStepEnd, type KycFormStepProps } from '../step-form'

type Born = { dateOfBirth: string }

/** Whoever is too young may go on, and is told then. */
function isDate(values: Born) {
  // The verdict doubles as the error type: 'invalid' matches the key under which the field below
  // gets its text, while 'incomplete' has no text there.
  const verdict = validateKycBirthDate(values.dateOfBirth)
  return checked(values, verdict === 'incomplete' || verdict === 'invalid' ? { dateOfBirth: { type: verdict } } : {})
}

export function KycDobScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  // Worked out once, on the first render, so a later change of the store or the account does not
  // replace what is being typed. An empty stored date falls through to the prefill because of ||.
  const [start] = useState(() => ({ dateOfBirth: useKycStore.getState().dateOfBirth || kycPrefill(me).dateOfBirth }))
  const form = useForm<Born>({ defaultValues: start, resolver: isDate })
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })
  const [isTooYoung, setTooYoung] = useState(false)

  // A date that is too young never reaches end, so it is not stored and nothing is sent.
  const save = ({ dateOfBirth }: Born) => (validateKycBirthDate(dateOfBirth) === 'too-young' ? setTooYoung(true) : end({ dateOfBirth }))
  return (
    <>
      <StepForm {...frame} {...{ form, error, dismissError }} title={t('kyc.dob.title')} subtitle={t('kyc.dob.subtitle')} onSubmit={save}>
        <FormField control={form.control} name="dateOfBirth" errors={{ invalid: t('kyc.dob.invalid') }} isComplete={isWhole}>
          {(field) => <DateInput {...field} placeholder={t('kyc.dob.placeholder')} />}
        </FormField>
      </StepForm>
      <TooYoungAlert open={isTooYoung} onClose={() => setTooYoung(false)} />
    </>
  )
}

/**
 * Invalid and too-young dates count as whole too; only an unfinished one does not.
 */
const isWhole = (text: string) => validateKycBirthDate(text) !== 'incomplete'

function TooYoungAlert({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslation()
  return (
    <AlertModal
      open={open}
      onOpenChange={onClose}
      icon={
        <SheetIconBadge backgroundColor={colors.accent.blue} inset>
          <Text {...typographyStyles.title2Emphasized} color="$textPrimary">
            {`${KYC_MIN_AGE_YEARS}+`}
          </Text>
        </SheetIconBadge>
      }
      heading={t('kyc.dob.tooYoungTitle')}
      body={t('kyc.dob.tooYoungBody')}
      primary={{ label: t('kyc.common.okay'), onPress: onClose }}
    />
  )
}
