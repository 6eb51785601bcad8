/*
 * Collects a home address and saves it as an onboarding step. Postcode, street and city arrive
 * together from the address drawer; street and city can be edited afterwards, and the apartment is
 * only ever typed. The button and the keyboard's last key both end in proceed, which hands the
 * save to the onboarding driver, and the driver supplies the loading state and the error shown in
 * the footer.
 */
import { useRef, useState } from 'react'
import { useTranslation } from '@/i18n'
import { Button, InputField } from '@/ui'
import { dynamicClient } from '@/wallet'
import { FormStepLayout } from '../FormStepLayout'
import { saveHomeAddressStep } from '../save-steps'
import { StepActions } from '../StepActions'
import { useOnboardingNavigation } from '../use-onboarding-navigation'
import { ZipAutofillField } from './ZipAutofillField'

type Field = { focus: () => void }

export function HomeAddressScreen() {
  const { t } = useTranslation()
  const { saveAndContinue, isSubmitting, error } = useOnboardingNavigation()
  const [address, setAddress] = useState({ zip: '', street: '', apartment: '', city: '' })
  const apartmentField = useRef<Field>(null)
  const cityField = useRef<Field>(null)
  // Merges into the latest state and not into the one this render saw, so a change to one field
  // keeps the others, even when several changes come before the next render.
  const change = (fields: Partial<typeof address>) => setAddress((now) => ({ ...now, ...fields }))
  // The apartment may stay empty. Blanks alone do not count, so a city of "  " keeps the button
  // disabled.
  const isComplete = [address.zip, address.street, address.city].every((text) => text.trim() !== '')

  const proceed = () => {
    // The disabled button is not enough: the city field's return key calls proceed too, whether or
    // not the form is complete or a save is running.
    if (!isComplete || isSubmitting) return
    // The driver shows what went wrong.
    saveAndContinue(() => saveHomeAddressStep(address, dynamicClient.auth.authenticatedUser)).catch(() => {})
  }

  return (
    <FormStepLayout
      title={t('homeAddress.title')}
      subtitle={t('homeAddress.subtitle')}
      footer={
        <StepActions error={error}>
          <Button fullWidth disabled={!isComplete} loading={isSubmitting} onPress={proceed}>
            {t('homeAddress.continue')}
          </Button>
        </StepActions>
      }
    >
      <ZipAutofillField zip={address.zip} onAddressSelect={({ zip, street, city }) => change({ zip, street, city })} />
      <InputField
        label={t('homeAddress.streetLabel')}
        placeholder={t('homeAddress.streetPlaceholder')}
        value={address.street}
        onChangeText={(street) => change({ street })}
        {...LINE_KEYBOARD}
        onSubmitEditing={() => apartmentField.current?.focus()}
      />
      <InputField
        ref={apartmentField}
        label={t('homeAddress.apartmentLabel')}
        placeholder={t('homeAddress.apartmentPlaceholder')}
        value={address.apartment}
        onChangeText={(apartment) => change({ apartment })}
        {...LINE_KEYBOARD}
        onSubmitEditing={() => cityField.current?.focus()}
      />
      <InputField
        ref={cityField}
        label={t('homeAddress.cityLabel')}
        placeholder={t('homeAddress.cityPlaceholder')}
        value={address.city}
        onChangeText={(city) => change({ city })}
        {...LINE_KEYBOARD}
        returnKeyType="done"
        onSubmitEditing={proceed}
      />
    </FormStepLayout>
  )
}

/**
 * Stands below the component but is read only when it renders, after the module has loaded.
 * "submit" reports the return key without taking the focus away, so the handler can pass it to the
 * next field. The city field sets its own returnKeyType after the spread; before it, "next" would
 * win.
 */
const LINE_KEYBOARD = { autoCapitalize: 'words', returnKeyType: 'next', submitBehavior: 'submit' } as const
