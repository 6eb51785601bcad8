/*
 * Asks for a phone number within the KYC layout. The state lives in usePhoneIdentifier instead of
 * a form, so this builds its own button and takes loading from the caller, where the other steps
 * use StepForm. The hook's values go on to the input as they are.
 */
import { PhoneIdentifierInput, usePhoneIdentifier } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { Button } from '@/ui'
import { KycFlowLayout } from '../frame'
import type { StepFrame } from './StepForm'

/** A number that can exist: as "+1 202 555 0123", and as it was typed for its country. */
export type GivenPhone = { number: string; country: string; typed: string }

type PhoneFormProps = StepFrame & {
  /** What it begins with: "+12025550123" or nothing, and then the country. */
  start: string
  country: string | null
  loading: boolean
  onSubmit: (phone: GivenPhone) => void
}

export function PhoneForm({ start, country, loading, dismissError, onSubmit, ...frame }: PhoneFormProps) {
  const { t } = useTranslation()
  const phone = usePhoneIdentifier(start, country ?? undefined)
  const proceed = () => {
    // Without a number from the check nothing is submitted, even though the button could be
    // pressed.
    const number = phone.validateAndGetIdentifier()
    if (number) onSubmit({ number, country: phone.country, typed: phone.phone })
  }
  return (
    <KycFlowLayout
      {...frame}
      title={t('kyc.phone.title')}
      subtitle={t('kyc.phone.subtitle')}
      onErrorDismiss={dismissError}
      footer={
        <Button fullWidth disabled={!phone.isComplete} loading={loading} onPress={proceed}>
          {t('kyc.common.continue')}
        </Button>
      }
    >
      <PhoneIdentifierInput {...phone} label={t('kyc.phone.label')} />
    </KycFlowLayout>
  )
}
