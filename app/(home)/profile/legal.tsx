/*
 * Renders the legal screen and gives it the way back.
 */
import { ProfileLegalScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileLegalRoute() {
  return <ProfileLegalScreen onBack={useGoBack()} />
}
