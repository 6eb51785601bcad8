import names from 'i18n-iso-countries/index'
import greek from 'i18n-iso-countries/langs/el.json'
import english from 'i18n-iso-countries/langs/en.json'
import { getCountries, getCountryCallingCode, type CountryCode } from 'libphonenumber-js'
import { deviceLocales } from '@/platform/locales'

export type CountryOption = {
  /** ISO 3166-1 alpha-2 code. */
  iso: string
  /** "+" and digits. */
  callingCode: string
  name: string
  /** Whatever else it is called, in English and in Greek. */
  otherNames: string[]
}

names.registerLocale(english)
// The table misspells some, and has no usual name for Taiwan.
const mended = { HT: 'Αϊτή', LB: 'Λίβανος', MV: 'Μαλδίβες', TD: 'Τσαντ', TW: 'Ταϊβάν', UA: 'Ουκρανία' }
names.registerLocale({ ...greek, countries: { ...greek.countries, ...mended } })

// Islands without an entry of their own in the table of names.
const offered = getCountries().filter((iso) => iso !== 'AC' && iso !== 'TA')

const optionsByLanguage = new Map<string, readonly CountryOption[]>()

export const getCountryName = (iso: string, language = 'en'): string => names.getName(iso, language) ?? iso

export const getCallingCode = (iso: string): string => `+${getCountryCallingCode(iso as CountryCode)}`

/** Whatever the app speaks, people search in either language. */
const otherNames = (iso: string): string[] => ['en', 'el'].flatMap((language) => names.getName(iso, language, { select: 'all' }) ?? [])

/** One list for each language, shared by everybody who asks. */
export function getCountryOptions(language = 'en'): readonly CountryOption[] {
  const known = optionsByLanguage.get(language)
  if (known) return known
  const options = offered
    .map((iso) => ({ iso, callingCode: getCallingCode(iso), name: getCountryName(iso, language), otherNames: otherNames(iso) }))
    .sort((a, b) => a.name.localeCompare(b.name, language))
  optionsByLanguage.set(language, options)
  return options
}

export function getDefaultCountry(): string {
  const region = deviceLocales()[0]?.region?.toUpperCase()
  return offered.find((iso) => iso === region) ?? 'US'
}
