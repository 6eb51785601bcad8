/*
 * Leads from the welcome page to sign-in, where intent=signup marks a newcomer.
 */
import { useRouter } from 'expo-router'
import { OnboardingScreen } from '@/features/auth/screens'

export default function OnboardingRoute() {
  const router = useRouter()
  return <OnboardingScreen onLogIn={() => router.push('/sign-in')} onSignUp={() => router.push('/sign-in?intent=signup')} />
}
