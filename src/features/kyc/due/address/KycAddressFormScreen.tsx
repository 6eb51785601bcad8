/*
 * Collects a typed address together with a position and hands both to the provider. The form
 * starts from the stored country and what is known of the user, while `usePlaceFill` writes rough
 * coordinates into two fields of the same form. Those fields stay hidden until the phone has
 * answered or failed to. `isComplete` judges the texts, and `send` turns them into the request.
 * Without a place, people can type the coordinates or change to uploading a document.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { submitKycInfo, useMe } from '@/api'
import { useTranslation } from '@/i18n'
import { Button, InputField, Text } from '@/ui'
import { FormChoice, FormField, useForm } from '@/ui/form'
import { typographyStyles } from '@/ui/tokens'
import { checked, CountryField, requires, StepForm } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStep } from '../../use-kyc-step'
import { sendToCheck } from '../check'
import { useDueKycStore } from '../due-store'
import { latitudeOf, longitudeOf } from './coordinates'
import { usePlaceFill } from './use-place-fill'

type Address = { country: string | null; postCode: string; town: string; street: string; latitude: string; longitude: string }

const isFilled = requires<Address>('country', 'postCode', 'town', 'street')

/**
 * Adds an error for each text that is no degree to those of the empty fields. The converters give
 * text, not numbers, so a typed "0" becomes "0.000000", which is truthy: the equator and the prime
 * meridian pass.
 */
function isComplete(values: Address) {
  const { errors } = isFilled(values)
  const none = { type: 'required' }
  return checked(values, {
    ...errors,
    ...(!latitudeOf(values.latitude) && { latitude: none }),
    ...(!longitudeOf(values.longitude) && { longitude: none }),
  })
}

/**
 * The names are also parts of translation keys: 'town' reads `kyc.address.townLabel` and
 * `kyc.address.townPlaceholder`. Another line needs both texts and a field in `Address`.
 */
const LINES = [
  ['postCode', { autoCapitalize: 'characters' }],
  ['town', { autoCapitalize: 'words' }],
  ['street', { autoCapitalize: 'words' }],
] as const

type KycAddressFormScreenProps = { onBack: () => void; onContinue: () => void; onUploadDocument: () => void }

export function KycAddressFormScreen({ onBack, onContinue, onUploadDocument }: KycAddressFormScreenProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  // Worked out once, so a later answer of `useMe` does not replace what has been typed. The
  // country chosen in this check goes before the one in the profile.
  const [start] = useState((): Address => {
    const known = kycPrefill(me)
    const country = useDueKycStore.getState().country ?? known.country
    return { country, postCode: known.postalCode, town: known.city, street: known.addressLine1, latitude: '', longitude: '' }
  })
  const form = useForm<Address>({ defaultValues: start, resolver: isComplete })
  const { submit, error, dismissError } = useKycStep()
  // Only the second value asks for validation. By then both are in the form, and the resolver sees
  // the whole pair.
  const isPlaceFound = usePlaceFill(({ latitude, longitude }) => {
    form.setValue('latitude', latitude)
    form.setValue('longitude', longitude, { shouldValidate: true })
  })

  // The `!` rely on `isComplete` having passed these values. `remember` is given to `sendToCheck`,
  // so it runs after the provider has taken the address, and not if another country was chosen
  // meanwhile.
  const send = ({ country, postCode, town, street, latitude, longitude }: Address) => {
    const address = { country: country!, postCode: postCode.trim(), town: town.trim(), street: street.trim() }
    const location = { latitude: latitudeOf(latitude)!, longitude: longitudeOf(longitude)! }
    const remember = () => useDueKycStore.getState().set({ hasTypedAddress: true })
    return submit(() => sendToCheck(() => submitKycInfo({ address, location }), remember), onContinue)
  }
  return (
    <StepForm {...{ onBack, form, error, dismissError }} title={t('kyc.address.title')} subtitle={t('kyc.address.subtitle')} onSubmit={send}>
      <FormChoice control={form.control} name="country">
        {(choice) => <CountryField {...choice} label={t('kyc.address.countryLabel')} title={t('kyc.country.pickerTitle')} />}
      </FormChoice>
      {LINES.map(([name, typing]) => (
        <FormField key={name} control={form.control} name={name}>
          {(field) => <InputField {...field} {...typing} label={t(`kyc.address.${name}Label`)} placeholder={t(`kyc.address.${name}Placeholder`)} />}
        </FormField>
      ))}
      {isPlaceFound === false && <WithoutPlace onUploadDocument={onUploadDocument} />}
      {isPlaceFound !== null &&
        (['latitude', 'longitude'] as const).map((name) => (
          <FormField key={name} control={form.control} name={name}>
            {(field) => (
              <InputField
                {...field}
                label={t(`kycDue.address.${name}Label`)}
                placeholder={t(`kycDue.address.${name}Placeholder`)}
                keyboardType="numbers-and-punctuation"
              />
            )}
          </FormField>
        ))}
    </StepForm>
  )
}

/** The provider takes no typed address without a position, and hardly anybody knows theirs. */
function WithoutPlace({ onUploadDocument }: { onUploadDocument: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={{ gap: 16 }}>
      <Text {...typographyStyles.subheadlineRegular} color="$textSecondary">
        {t('kycDue.address.placeUnknown')}
      </Text>
      <Button fullWidth variant="secondary" onPress={onUploadDocument}>
        {t('kycDue.address.optionUpload')}
      </Button>
    </View>
  )
}
