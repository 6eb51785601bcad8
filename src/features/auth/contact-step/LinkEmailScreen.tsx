import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { requestProfileEmailVerification } from '../actions'
import { isValidEmail } from '../kit'
import { ContactStepScreen } from './ContactStepScreen'
import { useContactStep } from './use-contact-step'

export function LinkEmailScreen() {
  const { t } = useTranslation()
  const [email, setEmail] = useState('')
  const step = useContactStep('email')
  const isValid = isValidEmail(email)

  const proceed = () => {
    if (!isValid) return
    const address = email.trim()
    void step.begin({ identifier: address, request: async () => (await requestProfileEmailVerification(address)).isEmailVerificationRequired })
  }

  return (
    <ContactStepScreen step={step} texts="linkEmail" canContinue={isValid} onContinue={proceed}>
      <InputField
        placeholder={t('linkEmail.placeholder')}
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
        textContentType="emailAddress"
        autoCapitalize="none"
        returnKeyType="go"
        submitBehavior="submit"
        onSubmitEditing={proceed}
      />
    </ContactStepScreen>
  )
}
