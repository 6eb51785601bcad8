import { updateMe, useMe, USER_ME_QUERY_KEY } from '@/api'
import { queryClient } from '@/api/query-client'
import { PhoneIdentifierInput, usePhoneIdentifier } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { getCallingCode, toDynamicProfilePhoneFields } from '@/i18n/phone'
import { Button } from '@/ui'
import { toIsoBirthDate } from '../../birth-date'
import { KycFlowLayout } from '../../frame'
import { useKycStore } from '../../issuer/kyc-store'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { useStepEnd, type KycFormStepProps } from '../step-form'

/** The account learns on the side what the check was told before. If it does not, nobody has to know. */
async function mirrorToProfile(): Promise<void> {
  const { firstName, lastName, dateOfBirth } = useKycStore.getState()
  const born = toIsoBirthDate(dateOfBirth)
  const told = { ...(firstName.trim() && { firstName }), ...(lastName.trim() && { lastName }), ...(born && { dateOfBirth: born }) }
  if (Object.keys(told).length === 0) return
  try {
    await updateMe(told)
    await queryClient.invalidateQueries({ queryKey: USER_ME_QUERY_KEY })
  } catch {}
}

export function KycPhoneScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  const { phoneCountryCode, phoneNumber, country } = useKycStore.getState()
  const known = kycPrefill(me)
  const typed = phoneCountryCode && phoneNumber ? `+${phoneCountryCode}${phoneNumber}` : known.phone
  const phone = usePhoneIdentifier(typed, country ?? known.country ?? undefined)
  const application = useStepEnd({ onContinue, submission })
  const mirror = useKycStep()

  const proceed = () => {
    if (!phone.validateAndGetIdentifier()) return
    useKycStore.getState().set({
      phoneCountryCode: getCallingCode(phone.country).replace(/\D/g, ''),
      phoneNumber: toDynamicProfilePhoneFields(phone.country, phone.phone).phoneNumber,
    })
    if (!submission) return void mirror.submit(mirrorToProfile, onContinue)
    void mirrorToProfile()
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
