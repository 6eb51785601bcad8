/*
 * Asks for a phone number, or redirects to the start where phones are disabled.
 */
import { Redirect } from 'expo-router'
import { PhoneNumberScreen } from '@/features/auth/screens'
import { PHONE_DISABLED } from '@/platform/feature-flags'

export default function PhoneNumberRoute() {
  return PHONE_DISABLED ? <Redirect href="/" /> : <PhoneNumberScreen />
}
