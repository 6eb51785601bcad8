import { useLocalSearchParams, useRouter } from 'expo-router'
import { SignInScreen } from '@/features/auth/screens'
import { normalizeRouteParam } from '@/navigation'

export default function SignInRoute() {
  const router = useRouter()
  const { intent } = useLocalSearchParams()
  return (
    <SignInScreen
      isSignUp={normalizeRouteParam(intent) === 'signup'}
      onCodeSent={(code) => router.push({ pathname: '/verify-code', params: code })}
    />
  )
}
