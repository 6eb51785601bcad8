/*
 * Renders the statements screen and gives it the way back.
 */
import { ProfileStatementsScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileStatementsRoute() {
  return <ProfileStatementsScreen onBack={useGoBack()} />
}
