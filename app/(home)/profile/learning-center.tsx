/*
 * Renders the general content screen with the learning center's title and body keys.
 */
import { ProfileContentScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileLearningCenterRoute() {
  return <ProfileContentScreen onBack={useGoBack()} titleKey="profile.learningCenter.title" bodyKey="profile.learningCenter.body" />
}
