/*
 * Shows the tag screen only while ULVERA_TAG_CHANGE_ENABLED is set; otherwise whoever opens this
 * address is redirected to the account page.
 */
import { Redirect } from 'expo-router'
import { ProfileUlveraTagScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'
import { ULVERA_TAG_CHANGE_ENABLED } from '@/platform/feature-flags'

export default function ProfileUlveraTagRoute() {
  const goBack = useGoBack()
  return ULVERA_TAG_CHANGE_ENABLED ? <ProfileUlveraTagScreen onBack={goBack} /> : <Redirect href="/profile/account" />
}
