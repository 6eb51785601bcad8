/*
 * Wires the screen for a due verification to the router. Both ways of starting one clear the
 * due-KYC store and then replace this page, so going back does not land here again; due diligence
 * and support are pushed and leave it beneath.
 */
import { useRouter } from 'expo-router'
import { getFirstDueKycStep, useDueKycStore } from '@/features/kyc'
import { ProfileDueKycScreen } from '@/features/profile/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function ProfileDueKycRoute() {
  const router = useRouter()
  const goBack = useGoBack()
  const { returnTo } = useRouteParams()
  return (
    <ProfileDueKycScreen
      onBack={goBack}
      onStartVerification={() => {
        // Cleared before getFirstDueKycStep runs, so the first step is chosen after the store has
        // been emptied.
        useDueKycStore.getState().clear()
        router.replace({ pathname: '/profile/account/kyc-due-flow/[step]', params: { step: getFirstDueKycStep(), returnTo } })
      }}
      onStartHostedVerification={() => {
        useDueKycStore.getState().clear()
        router.replace({ pathname: '/profile/account/kyc-due-hosted', params: { returnTo } })
      }}
      onOpenDueDiligence={(requestId) => router.push({ pathname: '/profile/account/kyc-due-hosted', params: { requestId } })}
      onContactSupport={() => router.push('/profile/contact')}
    />
  )
}
