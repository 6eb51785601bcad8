/*
 * Takes a phone number and keeps it in two parts, the calling code and the rest, before useStepEnd
 * leads on or sends the application.
 */
import { useMe } from '@/api'
import { getCallingCode, toDynamicProfilePhoneFields } from '@/i18n/phone'
import { PhoneForm, tellAccountOfPerson, type GivenPhone } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStore } from '../kyc-store'
import { useStepEnd, type KycFormStepProps } from './step-end'

export function KycPhoneScreen({ onContinue, submission, ...frame }: KycFormStepProps) {
  const { data: me } = useMe()
  const { phoneCountryCode, phoneNumber, country } = useKycStore.getState()
  const known = kycPrefill(me)
  // A stored number counts only with both parts: '44' and '2079460018' start as '+442079460018'.
  const start = phoneCountryCode && phoneNumber ? `+${phoneCountryCode}${phoneNumber}` : known.phone
  const { end, ...step } = useStepEnd({ onContinue, submission })

  const proceed = ({ country, typed }: GivenPhone) => {
    // Runs first, so it is given the store as it was before this phone, and is not awaited, so a
    // slow account does not hold up the step.
    void tellAccountOfPerson(useKycStore.getState())
    void end({
      phoneCountryCode: getCallingCode(country).replace(/\D/g, ''),
      phoneNumber: toDynamicProfilePhoneFields(country, typed).phoneNumber,
    })
  }
  return <PhoneForm {...frame} {...{ start, ...step }} country={country ?? known.country} onSubmit={proceed} />
}
