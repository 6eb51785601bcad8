/*
 * Connects the profile's KYC screen to the router. Starting replaces this page with the flow, at
 * the step beginKycCheck gives for the status, and passes returnTo on; support is pushed on top.
 */
import { useRouter } from 'expo-router'
import { beginKycCheck } from '@/features/kyc'
import { ProfileKycScreen } from '@/features/profile/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function ProfileKycRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { returnTo } = useRouteParams()
  return (
    <ProfileKycScreen
      onBack={goBack}
      onStartVerification={(status) => router.replace({ pathname: '/profile/account/kyc-flow/[step]', params: { step: beginKycCheck(status), returnTo } })}
      onContactSupport={() => router.push('/profile/contact')}
    />
  )
}
