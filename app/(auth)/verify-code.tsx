/*
 * Checks a sent code, and without an identifier redirects to sign-in. Where phones are disabled,
 * the method is email whatever the address says.
 */
import { Redirect } from 'expo-router'
import { VerifyCodeScreen } from '@/features/auth/screens'
import { useRouteParams } from '@/navigation'
import { PHONE_DISABLED } from '@/platform/feature-flags'

export default function VerifyCodeRoute() {
  const { identifier, method } = useRouteParams()
  const isEmail = PHONE_DISABLED || method === 'email'
  return identifier ? <VerifyCodeScreen identifier={identifier} method={isEmail ? 'email' : 'phone'} /> : <Redirect href="/sign-in" />
}
