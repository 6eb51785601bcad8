/*
 * Pairs a country picker with a field for the national number, and keeps what is typed grouped in
 * the manner of that country. Both values belong to the parent. Each edit passes through change,
 * which drops the digit of a deleted space, splits off a calling code if there is one, and reports
 * the country and the grouped text. The last text it made is remembered, because a deleted space
 * shows only by comparison with it.
 */
import { useLayoutEffect, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { formatInternational, formatPhoneAsYouType, getPhonePlaceholder, parsePhoneNumber } from '@/i18n/phone'
import { CountryPicker } from './CountryPicker'
import { withoutDigitOfDeletedMark } from './deleted-mark'
import { FieldLabel, fieldMetaFontFamily } from './field-look'
import { InputField, type InForm, type InputFieldProps } from './InputField'
import { inputSizeTokens } from './tokens/sizes'

type PhoneInputProps = Pick<InputFieldProps, InForm> & {
  /** ISO code. */
  country: string
  onCountryChange: (iso: string) => void
  /** The national number in groups, without its calling code. */
  value: string
  onChangeText: (text: string) => void
  label?: string
  error?: string
  countryPickerTitle?: string
  countryPickerSubtitle?: string
  countryPickerSearchPlaceholder?: string
}

/** A number may bring its country along. Until its digits tell which that is, they keep their "+", or they would count as this country's. */
function apartFromCountry(text: string, country: string): { iso: string; number: string; isOpen?: boolean } {
  // Without a "+" the digits are taken as the chosen country's, whatever they are.
  if (!text.trim().startsWith('+')) return { iso: country, number: text }
  const international = parsePhoneNumber(text)
  const countries: string[] = international?.getPossibleCountries() ?? []
  // Countries may share a calling code, as the United States and Canada share +1. The chosen
  // country is kept if the number can be its own; otherwise the first possible one is taken.
  const iso = countries.includes(country) ? country : countries[0]
  return international && iso ? { iso, number: international.nationalNumber } : { iso: country, number: text, isOpen: true }
}

export function PhoneInput({
  country,
  onCountryChange,
  value,
  onChangeText,
  label,
  error,
  countryPickerTitle,
  countryPickerSubtitle,
  countryPickerSearchPlaceholder,
  ...inForm
}: PhoneInputProps) {
  const placeholder = useMemo(() => getPhonePlaceholder(country), [country])
  // Only what was typed here for this country: a number from elsewhere is grouped anew by its first edit.
  const previous = useRef('')
  // Also runs after change itself has switched the country, so the edit that follows is not
  // compared with text grouped before the switch.
  useLayoutEffect(() => {
    previous.current = ''
  }, [country])

  // The old text has to be compared before it is overwritten. Grouping goes by iso, since country
  // is still the former one until the parent renders again: "+44 7400 123456" under GR reports GB,
  // and then "7400 123456".
  const change = (text: string) => {
    const { iso, number, isOpen } = apartFromCountry(withoutDigitOfDeletedMark(text, previous.current), country)
    if (iso !== country) onCountryChange(iso)
    previous.current = isOpen ? formatInternational(number) : formatPhoneAsYouType(number, iso)
    onChangeText(previous.current)
  }

  return (
    <View style={styles.field}>
      {label ? <FieldLabel style={fieldMetaFontFamily}>{label}</FieldLabel> : null}
      <View style={[styles.row, { marginTop: label ? inputSizeTokens.inputGapLabelOn : 0 }]}>
        <CountryPicker
          value={country}
          onValueChange={onCountryChange}
          title={countryPickerTitle}
          subtitle={countryPickerSubtitle}
          searchPlaceholder={countryPickerSearchPlaceholder}
        />
        <View style={styles.number}>
          <InputField
            {...inForm}
            aria-label={label}
            placeholder={placeholder}
            value={value}
            onChangeText={change}
            keyboardType="phone-pad"
            textContentType="telephoneNumber"
            autoCapitalize="none"
            error={error}
          />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  field: { width: '100%' },
  row: { flexDirection: 'row', width: '100%', gap: 8 },
  number: { flex: 1, minWidth: 0 },
})
