/*
 * Asks for the country of residence and saves it as an onboarding step. The picker keeps the
 * choice in local state, Continue passes it with the signed-in user to saveCountryStep, and the
 * driver runs that save and returns any error for the footer to show.
 */
import { StatusBar } from 'expo-status-bar'
import { useState } from 'react'
import { View } from 'react-native'
import { useTranslation } from '@/i18n'
import { Button, CountryPicker } from '@/ui'
import { dynamicClient } from '@/wallet'
import { AuthStepLayout } from '../AuthStepLayout'
import { saveCountryStep } from '../save-steps'
import { StepActions } from '../StepActions'
import { useOnboardingNavigation } from '../use-onboarding-navigation'

export function CountryOfResidenceScreen() {
  const { t } = useTranslation()
  const { saveAndContinue, isSubmitting, error } = useOnboardingNavigation()
  // Null until something is picked, which keeps Continue disabled; no country is chosen on the
  // user's behalf.
  const [country, setCountry] = useState<string | null>(null)

  const proceed = () => {
    // As country is a const, this check also holds inside the callback below, where
    // saveCountryStep gets a string rather than null.
    if (!country) return
    // The driver shows what went wrong.
    saveAndContinue(() => saveCountryStep(country, dynamicClient.auth.authenticatedUser)).catch(() => {})
  }

  return (
    <>
      <StatusBar style="light" />
      <AuthStepLayout
        title={t('countryOfResidence.title')}
        subtitle={t('countryOfResidence.subtitle')}
        footer={
          <StepActions error={error}>
            <Button fullWidth disabled={!country} loading={isSubmitting} onPress={proceed}>
              {t('countryOfResidence.continue')}
            </Button>
          </StepActions>
        }
      >
        <View style={{ marginTop: 24 }}>
          <CountryPicker
            variant="residence"
            value={country}
            onValueChange={setCountry}
            placeholder={t('countryOfResidence.placeholder')}
            title={t('countryOfResidence.countryPickerTitle')}
            subtitle={t('countryOfResidence.countryPickerSubtitle')}
            searchPlaceholder={t('countryOfResidence.countryPickerSearchPlaceholder')}
            emptyTitle={t('countryOfResidence.countryPickerEmptyTitle')}
            emptySubtitle={t('countryOfResidence.countryPickerEmptySubtitle')}
          />
        </View>
      </AuthStepLayout>
    </>
  )
}
