export { getCallingCode, getCountryName, getCountryOptions, getDefaultCountry, type CountryOption } from './countries'
export {
  e164ToDynamicProfilePhoneFields,
  formatPhoneE164,
  parsePhoneNumber,
  toDynamicProfilePhoneFields,
  validatePhoneNumber,
  type ProfilePhoneFields,
} from './stored-number'
export { formatInternational, formatNationalNoTrunk, formatPhoneAsYouType, getPhonePlaceholder } from './typed-number'
