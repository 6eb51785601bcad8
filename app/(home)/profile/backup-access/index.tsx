/*
 * Renders the backup access screen and gives it the way back.
 */
import { ProfileBackupAccessScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileBackupAccessRoute() {
  return <ProfileBackupAccessScreen onBack={useGoBack()} />
}
