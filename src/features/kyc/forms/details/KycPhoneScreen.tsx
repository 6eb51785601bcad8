/*
 * Asks for the phone number and stores it split into calling code and number. Pressing the button
 * validates, then writes to the KYC store, and only then tells the profile and ends the step,
 * since both of these work from the store. Without a submission the step ends through useKycStep;
 * with one, the application is sent through useStepEnd.
 */
import { useMe } from '@/api'
import { PhoneIdentifierInput, usePhoneIdentifier } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { getCallingCode, toDynamicProfilePhoneFields } from '@/i18n/phone'
import { Button } from '@/ui'
import { tellProfile } from '../../form-kit'
import { KycFlowLayout } from '../../frame'
import { useKycStore } from '../../issuer/kyc-store'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { useStepEnd, type KycFormStepProps } from '../step-end'

export function KycPhoneScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  const { phoneCountryCode, phoneNumber, country } = useKycStore.getState()
  const known = kycPrefill(me)
  // Both stored parts are needed to rebuild a number: '44' and '7700900123' give '+447700900123'.
  // If either is missing, the account's number is used.
  const typed = phoneCountryCode && phoneNumber ? `+${phoneCountryCode}${phoneNumber}` : known.phone
  const phone = usePhoneIdentifier(typed, country ?? known.country ?? undefined)
  const application = useStepEnd({ onContinue, submission })
  const mirror = useKycStep()

  const proceed = () => {
    if (!phone.validateAndGetIdentifier()) return
    // The code is kept as digits only, '+44' becoming '44', because the plus sign is put back when
    // the number is rebuilt above.
    useKycStore.getState().set({
      phoneCountryCode: getCallingCode(phone.country).replace(/\D/g, ''),
      phoneNumber: toDynamicProfilePhoneFields(phone.country, phone.phone).phoneNumber,
    })
    // Reads the store at the time of the call, and swallows a failed update, so a profile that
    // cannot be updated does not hold up the application.
    const mirrorToProfile = () => tellProfile(useKycStore.getState())
    if (!submission) return void mirror.submit(mirrorToProfile, onContinue)
    void mirrorToProfile()
    // No answers are passed, as the phone fields were stored above.
    void application.end({})
  }
  return (
    <KycFlowLayout
      {...frame}
      title={t('kyc.phone.title')}
      subtitle={t('kyc.phone.subtitle')}
      error={application.error}
      onErrorDismiss={application.dismissError}
      footer={
        <Button fullWidth disabled={!phone.isComplete} loading={application.loading || mirror.loading} onPress={proceed}>
          {t('kyc.common.continue')}
        </Button>
      }
    >
      <PhoneIdentifierInput {...phone} label={t('kyc.phone.label')} />
    </KycFlowLayout>
  )
}
