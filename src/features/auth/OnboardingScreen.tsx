import { StatusBar } from 'expo-status-bar'
import { StyleSheet, View } from 'react-native'
import { SplashScreen, StallDots } from '@/navigation'
import { useSession, useSessionSkipStore } from '@/session'
import { useResumedSteps } from './use-resumed-steps'
import { WelcomePage, type WelcomePageProps } from './WelcomePage'

/** The first screen of the signed-out side. It works on beneath the sign-in screen. */
export function OnboardingScreen(actions: WelcomePageProps) {
  const { isLoading, isAuthenticated, onboardingComplete, bootStall } = useSession()
  const isSigningIn = useSessionSkipStore((store) => store.authInProgress)
  useResumedSteps(isAuthenticated && !isLoading && !onboardingComplete)

  return (
    <>
      <StatusBar style="light" />
      {/* The start has waited already. Whoever nobody knows by now need not wait again. */}
      {isSigningIn || isAuthenticated ? (
        <View style={StyleSheet.absoluteFill}>
          <SplashScreen />
          <StallDots stall={bootStall} />
        </View>
      ) : (
        <WelcomePage {...actions} />
      )}
    </>
  )
}
