import { useRouter } from 'expo-router'
import { getFirstKycStep, useKycStore } from '@/features/kyc'
import { ProfileKycScreen } from '@/features/profile/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function ProfileKycRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { returnTo } = useRouteParams()
  return (
    <ProfileKycScreen
      onBack={goBack}
      onStartVerification={() => {
        useKycStore.getState().clear()
        router.replace({ pathname: '/profile/account/kyc-flow/[step]', params: { step: getFirstKycStep(), ...(returnTo && { returnTo }) } })
      }}
      onContactSupport={() => router.push('/profile/contact')}
    />
  )
}
