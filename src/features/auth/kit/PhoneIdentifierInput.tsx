import { PhoneInput } from '@/ui'
import type { PhoneIdentifier } from './use-phone-identifier'

export function PhoneIdentifierInput({
  country,
  phone,
  phoneError,
  handlePhoneChange,
  handleCountryChange,
  countryPickerTitle,
  countryPickerSubtitle,
  countryPickerSearchPlaceholder,
  label,
}: PhoneIdentifier & { label?: string }) {
  return (
    <PhoneInput
      country={country}
      onCountryChange={handleCountryChange}
      value={phone}
      onChangeText={handlePhoneChange}
      label={label}
      error={phoneError}
      {...{ countryPickerTitle, countryPickerSubtitle, countryPickerSearchPlaceholder }}
    />
  )
}
