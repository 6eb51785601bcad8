/*
 * Renders the contact screen and gives it the way back.
 */
import { ProfileContactScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileContactRoute() {
  return <ProfileContactScreen onBack={useGoBack()} />
}
