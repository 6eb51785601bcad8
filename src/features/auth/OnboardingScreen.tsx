import { StatusBar } from 'expo-status-bar'
import { StyleSheet, View } from 'react-native'
import { WaitingLogo } from '@/navigation'
import { useSession, useSessionSkipStore } from '@/session'
import { useAwaitedService } from './use-awaited-service'
import { useResumedSteps } from './use-resumed-steps'
import { WelcomePage, type WelcomePageProps } from './WelcomePage'

/** The first screen of the signed-out side. It works on beneath the sign-in screen. */
export function OnboardingScreen(actions: WelcomePageProps) {
  const { isLoading, isAuthenticated, onboardingComplete, bootStall } = useSession()
  const isSigningIn = useSessionSkipStore((store) => store.authInProgress)
  const service = useAwaitedService()
  // The start has waited for the backend already, and in vain.
  const isStillSilent = isLoading && bootStall.me
  const isStepLate = useResumedSteps(isAuthenticated && !onboardingComplete && (isStillSilent || !isLoading))

  return (
    <>
      <StatusBar style="light" />
      {isSigningIn || isAuthenticated || service.isAwaited ? (
        <View style={StyleSheet.absoluteFill}>
          <WaitingLogo stall={{ ...bootStall, sdk: service.isAwaited }} isSilent={service.isSilent || isStillSilent || isStepLate} />
        </View>
      ) : (
        <WelcomePage {...actions} />
      )}
    </>
  )
}
