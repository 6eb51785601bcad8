import { StatusBar } from 'expo-status-bar'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useMe } from '@/api'
import { WaitingLogo } from '@/navigation'
import { hasStartedLongAgo, useSession, useSessionSkipStore } from '@/session'
import { useAwaitedService } from './use-awaited-service'
import { useResumedSteps } from './use-resumed-steps'
import { WelcomePage, type WelcomePageProps } from './WelcomePage'

/** The first screen of the signed-out side. It works on beneath the sign-in screen. */
export function OnboardingScreen(actions: WelcomePageProps) {
  const { isLoading, isAuthenticated, onboardingComplete, bootStall } = useSession()
  const isSigningIn = useSessionSkipStore((store) => store.authInProgress)
  const service = useAwaitedService()
  const isStepLate = useResumedSteps(isAuthenticated && !isLoading && !onboardingComplete)
  // Who has waited for the backend since the start goes on reading why, also while it refuses.
  const [isStartLong] = useState(hasStartedLongAgo)
  const { data: me } = useMe(isAuthenticated)
  const isStillUnknown = isAuthenticated && isStartLong && !me

  return (
    <>
      <StatusBar style="light" />
      {isSigningIn || isAuthenticated || service.isAwaited ? (
        <View style={StyleSheet.absoluteFill}>
          <WaitingLogo stall={{ ...bootStall, sdk: service.isAwaited }} isSilent={service.isSilent || isStillUnknown || isStepLate} />
        </View>
      ) : (
        <WelcomePage {...actions} />
      )}
    </>
  )
}
