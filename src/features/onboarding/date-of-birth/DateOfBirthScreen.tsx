/*
 * Asks for the date of birth and saves it once the person is old enough. Validity is worked out
 * from the text at each render and drives both the button and the field's error. The age is looked
 * at on Continue, since validateBirthDate accepts the dates of minors too. Somebody too young gets
 * an alert and nothing is saved; otherwise the driver runs saveDateOfBirthStep.
 */
import { StatusBar } from 'expo-status-bar'
import { useState } from 'react'
import { View } from 'react-native'
import { TooYoungAlert } from '@/features/auth/kit'
import { useTranslation } from '@/i18n'
import { Button, DateInput } from '@/ui'
import { dynamicClient } from '@/wallet'
import { AuthStepLayout } from '../AuthStepLayout'
import { getAge, MIN_AGE_YEARS, parseBirthDate, validateBirthDate } from '../birth-date'
import { saveDateOfBirthStep } from '../save-steps'
import { StepActions } from '../StepActions'
import { useOnboardingNavigation } from '../use-onboarding-navigation'

export function DateOfBirthScreen() {
  const { t } = useTranslation()
  const { saveAndContinue, isSubmitting, error } = useOnboardingNavigation()
  const [text, setText] = useState('')
  const [isTooYoung, setTooYoung] = useState(false)
  // 'incomplete' disables the button but shows no error, so nobody is corrected halfway through
  // typing.
  const validity = validateBirthDate(text)

  const proceed = () => {
    // The keyboard's submit key calls this too, past the disabled button, so validity and a
    // running submission are checked here.
    const date = validity === 'valid' && !isSubmitting ? parseBirthDate(text) : null
    if (!date) return
    // On 5 March 2025, 06.03.2007 gives 17 and stops here, while 05.03.2007 gives 18 and goes on.
    if (getAge(date) < MIN_AGE_YEARS) return setTooYoung(true)
    // The driver shows what went wrong.
    saveAndContinue(() => saveDateOfBirthStep(text, dynamicClient.auth.authenticatedUser)).catch(() => {})
  }

  return (
    <>
      <StatusBar style="light" />
      <AuthStepLayout
        title={t('dateOfBirth.title')}
        subtitle={t('dateOfBirth.subtitle')}
        footer={
          <StepActions error={error}>
            <Button fullWidth disabled={validity !== 'valid'} loading={isSubmitting} onPress={proceed}>
              {t('dateOfBirth.continue')}
            </Button>
          </StepActions>
        }
      >
        <View style={{ marginTop: 24 }}>
          <DateInput
            placeholder={t('dateOfBirth.placeholder')}
            value={text}
            onChangeText={setText}
            error={validity === 'invalid' ? t('dateOfBirth.invalid') : undefined}
            submitBehavior="submit"
            onSubmitEditing={proceed}
          />
        </View>
      </AuthStepLayout>
      <TooYoungAlert texts="dateOfBirth" open={isTooYoung} onClose={() => setTooYoung(false)} />
    </>
  )
}
