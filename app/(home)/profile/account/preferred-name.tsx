/*
 * Renders the preferred-name screen and gives it the way back.
 */
import { ProfilePreferredNameScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfilePreferredNameRoute() {
  return <ProfilePreferredNameScreen onBack={useGoBack()} />
}
