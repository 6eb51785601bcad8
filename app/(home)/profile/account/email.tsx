/*
 * Shows the profile's email page with a way back.
 */
import { ProfileEmailScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileEmailRoute() {
  return <ProfileEmailScreen onBack={useGoBack()} />
}
