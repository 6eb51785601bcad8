/*
 * Shows the list of questions and pushes the page of the one pressed, with its id in the path.
 */
import { useRouter } from 'expo-router'
import { ProfileFaqScreen } from '@/features/profile/screens'
import { useGoBack } from '@/navigation'

export default function ProfileFaqRoute() {
  const router = useRouter()
  return <ProfileFaqScreen onBack={useGoBack()} onQuestionPress={(id) => router.push(`/profile/faq/${id}`)} />
}
