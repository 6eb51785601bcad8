import { requestProfilePhoneVerification } from '../actions'
import { PhoneIdentifierInput, usePhoneIdentifier } from '../kit'
import { ContactStepScreen } from './ContactStepScreen'
import { useContactStep } from './use-contact-step'

export function PhoneNumberScreen() {
  const entry = usePhoneIdentifier()
  const step = useContactStep('phone')

  const proceed = () => {
    const { country, phone } = entry
    const identifier = entry.validateAndGetIdentifier()
    if (!identifier) return
    void step.begin({ identifier, request: async () => (await requestProfilePhoneVerification(country, phone)).isSmsVerificationRequired })
  }

  return (
    <ContactStepScreen step={step} texts="phoneNumber" canContinue={entry.isComplete} onContinue={proceed}>
      <PhoneIdentifierInput {...entry} />
    </ContactStepScreen>
  )
}
