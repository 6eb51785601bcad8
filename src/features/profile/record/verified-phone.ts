/*
 * Finds the one phone number to show for a wallet user. A verified number with its country code
 * goes first, then the user's own number with its country, and null is left when neither is valid.
 */
import { parsePhoneNumber } from '@/i18n/phone'
import type { AuthenticatedUser } from '@/wallet'

/** In international format. The service keeps numbers apart from their country. */
export function verifiedPhoneOf({ phoneNumber, country, verifiedCredentials = [] }: AuthenticatedUser): string | null {
  const verified = verifiedCredentials.find((credential) => credential.format === 'phoneNumber' && credential.phoneNumber)
  return (
    (verified?.phoneCountryCode && shown(`+${verified.phoneCountryCode}${verified.phoneNumber}`)) ||
    (phoneNumber && country && shown(phoneNumber, country.toUpperCase())) ||
    null
  )
}

/**
 * Without `country` the text must bring its own "+" and country code.
 */
function shown(text: string, country?: string): string | null {
  const number = parsePhoneNumber(text, country)
  return number?.isValid() ? number.formatInternational() : null
}
