import { AsYouType, getExampleNumber, type CountryCode } from 'libphonenumber-js'
import examples from 'libphonenumber-js/mobile/examples'
import { getCallingCode } from './countries'

const MAX_DIGITS = 15

const digitsOf = (text: string) => text.replace(/\D/g, '')

/** Grouped as an international number: without a region the formatter does not wait for a leading zero. */
function grouped(digits: string, iso: string): string {
  if (!digits) return ''
  const callingCode = getCallingCode(iso)
  const text = new AsYouType().input(callingCode + digits)
  return (text.startsWith(callingCode) ? text.slice(callingCode.length) : text).trimStart()
}

/** Of a number whose country is not known yet. */
export const formatInternational = (text: string): string => new AsYouType().input(`+${digitsOf(text).slice(0, MAX_DIGITS)}`)

export const formatNationalNoTrunk = (text: string, iso: string): string => grouped(digitsOf(text), iso)

/** `previous` is what the field showed before this change. */
export function formatPhoneAsYouType(text: string, iso: string, previous = ''): string {
  const digits = digitsOf(text).slice(0, MAX_DIGITS)
  const before = digitsOf(previous)
  // A deleted space would come back at once, so its deletion takes a digit along.
  const onlySpaceDeleted = text.length < previous.length && digits.length === before.length
  return grouped(digits && onlySpaceDeleted ? before.slice(0, -1) : digits, iso)
}

export function getPhonePlaceholder(iso: string): string {
  const example = getExampleNumber(iso as CountryCode, examples)
  return example ? grouped(example.nationalNumber, iso).replace(/\d/g, '0') : ''
}
