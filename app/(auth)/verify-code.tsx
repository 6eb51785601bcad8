import { Redirect, useLocalSearchParams } from 'expo-router'
import { VerifyCodeScreen } from '@/features/auth/screens'
import { normalizeRouteParam } from '@/navigation'
import { PHONE_DISABLED } from '@/platform/feature-flags'

export default function VerifyCodeRoute() {
  const params = useLocalSearchParams()
  const identifier = normalizeRouteParam(params.identifier)
  const isEmail = PHONE_DISABLED || normalizeRouteParam(params.method) === 'email'
  return identifier ? <VerifyCodeScreen identifier={identifier} method={isEmail ? 'email' : 'phone'} /> : <Redirect href="/sign-in" />
}
