/*
 * Asks for the home address, beginning with what is already known. Country and lines live in the
 * form until it is sent; then they are trimmed and go through useStepEnd to the next step. A
 * country that the issuer does not serve leads to onUnsupported instead, both when it is picked
 * and when the form is sent.
 */
import { useState } from 'react'
import { useMe, type UserMe } from '@/api'
import { useTranslation } from '@/i18n'
import { InputField } from '@/ui'
import { FormChoice, FormField, useForm } from '@/ui/form'
import { CountryField, requires, StepForm, tellAccount } from '../../form-kit'
import { kycPrefill } from '../../prefill'
import { useKycStore } from '../kyc-store'
import { isKycCountrySupported } from '../supported-country'
import { useStepEnd, type KycFormStepProps } from './step-end'

type Address = { country: string | null; postalCode: string; city: string; region: string; addressLine1: string; addressLine2: string }

/**
 * The second address line is left out on purpose of the list, as many addresses have none.
 */
const isComplete = requires<Address>('country', 'postalCode', 'city', 'region', 'addressLine1')

/** Nobody but the issuer has asked for a region before. */
function startOf(me: UserMe | undefined): Address {
  // Earlier answers of this check come before what the account knows. The country is null when not
  // given, hence `??`; the lines are texts that may be empty, hence `||`. With `??` an empty line
  // would win over a known one.
  const { country, taxResidence, postalCode, city, region, addressLine1, addressLine2 } = useKycStore.getState()
  const known = kycPrefill(me)
  return {
    country: country ?? taxResidence ?? known.country,
    postalCode: postalCode || known.postalCode,
    city: city || known.city,
    region,
    addressLine1: addressLine1 || known.addressLine1,
    addressLine2: addressLine2 || known.addressLine2,
  }
}

/**
 * The name of the form field, the part of the text keys, and how the keyboard behaves. The first
 * two differ: 'postalCode' is labelled by 'kyc.address.postCodeLabel'. `as const` keeps the names
 * as literal types, which the typed fields need.
 */
const LINES = [
  ['postalCode', 'postCode', { autoCapitalize: 'characters', maxLength: 15 }],
  ['city', 'town', { autoCapitalize: 'words' }],
  ['region', 'region', { autoCapitalize: 'words' }],
  ['addressLine1', 'street', { autoCapitalize: 'words' }],
  ['addressLine2', 'line2', { autoCapitalize: 'words' }],
] as const

type KycAddressFormScreenProps = KycFormStepProps & {
  /** The issuer serves nobody who lives there. */
  onUnsupported: () => void
}

export function KycAddressFormScreen({ onContinue, submission, onUnsupported, ...frame }: KycAddressFormScreenProps) {
  const { t } = useTranslation()
  const { data: me } = useMe()
  // Worked out once, on the first draw. An account that arrives later does not overwrite what
  // somebody is typing.
  const [start] = useState(() => startOf(me))
  const form = useForm<Address>({ defaultValues: start, resolver: isComplete })
  const { end, error, dismissError } = useStepEnd({ onContinue, submission })

  const save = ({ country, ...lines }: Address) => {
    // Asked again here, because a country that was filled in beforehand never went through the
    // picker. Leaving at this point keeps the address out of the `end` call.
    if (!isKycCountrySupported(country)) return onUnsupported()
    // Not waited for, so the step goes on without its answer. It comes after the check, so an
    // unsupported country is not passed on from here. The resolver has already required a country.
    void tellAccount({ country: country! })
    return end({
      country,
      postalCode: lines.postalCode.trim(),
      city: lines.city.trim(),
      region: lines.region.trim(),
      addressLine1: lines.addressLine1.trim(),
      addressLine2: lines.addressLine2.trim(),
    })
  }
  return (
    <StepForm {...frame} {...{ form, error, dismissError }} title={t('kyc.address.title')} subtitle={t('kyc.address.subtitle')} onSubmit={save}>
      <FormChoice control={form.control} name="country">
        {({ value, onValueChange }) => (
          <CountryField
            label={t('kyc.address.countryLabel')}
            title={t('kyc.country.pickerTitle')}
            value={value}
            onValueChange={(iso) => {
              // The choice is kept in the form first, so the field shows it when people come back
              // from the other page.
              onValueChange(iso)
              // Told right away, before anybody fills in five lines for nothing.
              if (!isKycCountrySupported(iso)) onUnsupported()
            }}
          />
        )}
      </FormChoice>
      {LINES.map(([name, text, typing]) => (
        <FormField key={name} control={form.control} name={name}>
          {(field) => <InputField {...field} {...typing} label={t(`kyc.address.${text}Label`)} placeholder={t(`kyc.address.${text}Placeholder`)} />}
        </FormField>
      ))}
    </StepForm>
  )
}
