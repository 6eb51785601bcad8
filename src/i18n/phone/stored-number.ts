import { isPossiblePhoneNumber, parsePhoneNumberFromString, type CountryCode, type PhoneNumber } from 'libphonenumber-js'

/** A phone number as the authentication service keeps it: digits without the calling code, and the region's ISO code. */
export type ProfilePhoneFields = { phoneNumber: string; country: string }

const digitsOf = (text: string) => text.replace(/\D/g, '')

export const parsePhoneNumber = (text: string, iso?: string): PhoneNumber | undefined => parsePhoneNumberFromString(text, iso as CountryCode | undefined)

/** Judges the length alone, so that numbers of new ranges pass. */
export const validatePhoneNumber = (text: string, iso: string): boolean => isPossiblePhoneNumber(text, iso as CountryCode)

/** "+" and digits. No check: some texts that are no phone number pass too. */
export function formatPhoneE164(text: string, iso?: string): string | null {
  const trimmed = text.trim()
  const parsed = parsePhoneNumber(trimmed, iso)
  if (parsed) return parsed.number
  const digits = digitsOf(/^(?:\+|00)(.*)/s.exec(trimmed)?.[1] ?? '')
  return digits ? `+${digits}` : null
}

export function toDynamicProfilePhoneFields(iso: string, nationalNumber: string): ProfilePhoneFields {
  const parsed = parsePhoneNumber(nationalNumber, iso)
  return {
    phoneNumber: parsed?.nationalNumber ?? digitsOf(nationalNumber),
    country: (parsed?.country ?? iso).toUpperCase(),
  }
}

export function e164ToDynamicProfilePhoneFields(stored: string): ProfilePhoneFields | null {
  const parsed = parsePhoneNumber(formatPhoneE164(stored) ?? '')
  return parsed?.country ? toDynamicProfilePhoneFields(parsed.country, parsed.nationalNumber) : null
}
