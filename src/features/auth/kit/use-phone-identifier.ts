import { useState } from 'react'
import { useTranslation } from '@/i18n'
import { formatNationalNoTrunk, getCallingCode, getDefaultCountry, parsePhoneNumber, validatePhoneNumber } from '@/i18n/phone'

/** Only a number in international form tells its country. */
function readInitialPhone(text = '', defaultCountry?: string) {
  const parsed = parsePhoneNumber(text)
  if (!parsed?.country) return { country: defaultCountry ?? getDefaultCountry(), phone: '' }
  return { country: parsed.country as string, phone: formatNationalNoTrunk(parsed.nationalNumber, parsed.country) }
}

/** A phone number while it is typed. Both arguments count once, at the start. */
export function usePhoneIdentifier(initialPhone?: string, defaultCountry?: string) {
  const { t } = useTranslation()
  const [{ country, phone }, setEntry] = useState(() => readInitialPhone(initialPhone, defaultCountry))
  const [isInvalid, setInvalid] = useState(false)

  return {
    /** ISO code. */
    country,
    /** The national number, grouped as its field shows it. */
    phone,
    phoneError: isInvalid ? t('signIn.phone.invalid') : undefined,
    isComplete: /\d/.test(phone),
    handlePhoneChange: (phone: string) => {
      setEntry((entry) => ({ ...entry, phone }))
      setInvalid(false)
    },
    handleCountryChange: (country: string) => {
      setEntry({ country, phone: '' })
      setInvalid(false)
    },
    /** "+44 20 7946 0018", or null with an error under the field. */
    validateAndGetIdentifier: (): string | null => {
      const isValid = validatePhoneNumber(phone, country)
      setInvalid(!isValid)
      return isValid ? `${getCallingCode(country)} ${phone}`.trim() : null
    },
    countryPickerTitle: t('signIn.phone.countryPickerTitle'),
    countryPickerSubtitle: t('signIn.phone.countryPickerSubtitle'),
    countryPickerSearchPlaceholder: t('signIn.phone.countryPickerSearchPlaceholder'),
  }
}

export type PhoneIdentifier = ReturnType<typeof usePhoneIdentifier>
