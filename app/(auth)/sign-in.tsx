/*
 * Serves both log-in and sign-up: only intent=signup makes it a sign-up, and a sent code leads to
 * its verification.
 */
import { useRouter } from 'expo-router'
import { SignInScreen } from '@/features/auth/screens'
import { useRouteParams } from '@/navigation'

export default function SignInRoute() {
  const router = useRouter()
  const { intent } = useRouteParams()
  return <SignInScreen isSignUp={intent === 'signup'} onCodeSent={(code) => router.push({ pathname: '/verify-code', params: code })} />
}
