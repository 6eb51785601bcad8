/*
 * Shows the phone screen, or redirects to the account page while PHONE_DISABLED is set.
 */
import { Redirect } from 'expo-router'
import { ProfilePhoneScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'
import { PHONE_DISABLED } from '@/platform/feature-flags'

export default function ProfilePhoneRoute() {
  const goBack = useGoBack()
  return PHONE_DISABLED ? <Redirect href="/profile/account" /> : <ProfilePhoneScreen onBack={goBack} />
}
