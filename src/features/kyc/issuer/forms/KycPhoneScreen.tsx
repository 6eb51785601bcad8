import { useMe } from '@/api'
import { getCallingCode, toDynamicProfilePhoneFields } from '@/i18n/phone'
import { PhoneForm, tellAccountOfPerson, type GivenPhone } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { useKycStore } from '../kyc-store'
import { useStepEnd, type KycFormStepProps } from './step-end'

export function KycPhoneScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { data: me } = useMe()
  const { phoneCountryCode, phoneNumber, country } = useKycStore.getState()
  const known = kycPrefill(me)
  const start = phoneCountryCode && phoneNumber ? `+${phoneCountryCode}${phoneNumber}` : known.phone
  const { end, loading, error, dismissError } = useStepEnd({ onContinue, submission })
  const telling = useKycStep()

  const proceed = ({ country, typed }: GivenPhone) => {
    useKycStore.getState().set({
      phoneCountryCode: getCallingCode(country).replace(/\D/g, ''),
      phoneNumber: toDynamicProfilePhoneFields(country, typed).phoneNumber,
    })
    const tell = () => tellAccountOfPerson(useKycStore.getState())
    if (!submission) return void telling.submit(tell, onContinue)
    void tell()
    void end({})
  }
  return (
    <PhoneForm {...frame} {...{ start, error, dismissError }} country={country ?? known.country} loading={loading || telling.loading} onSubmit={proceed} />
  )
}
