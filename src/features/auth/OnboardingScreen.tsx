import { StatusBar } from 'expo-status-bar'
import { StyleSheet, View } from 'react-native'
import { useTranslation } from '@/i18n'
import { SplashScreen, StallDots } from '@/navigation'
import { useSession, useSessionSkipStore } from '@/session'
import { MissingPart } from '@/ui'
import { spacingTokens } from '@/ui/tokens'
import { useAwaitedService } from './use-awaited-service'
import { useResumedSteps } from './use-resumed-steps'
import { WelcomePage, type WelcomePageProps } from './WelcomePage'

const BELOW_LOGO = { position: 'absolute', top: '50%', left: 0, right: 0, paddingTop: 72, paddingHorizontal: spacingTokens.screenPadding } as const

/** The first screen of the signed-out side. It works on beneath the sign-in screen. */
export function OnboardingScreen(actions: WelcomePageProps) {
  const { isLoading, isAuthenticated, onboardingComplete, bootStall } = useSession()
  const isSigningIn = useSessionSkipStore((store) => store.authInProgress)
  const service = useAwaitedService()
  const { t } = useTranslation()
  useResumedSteps(isAuthenticated && !isLoading && !onboardingComplete)

  return (
    <>
      <StatusBar style="light" />
      {isSigningIn || isAuthenticated || service.isAwaited ? (
        <View style={StyleSheet.absoluteFill}>
          <SplashScreen />
          <StallDots stall={{ ...bootStall, sdk: service.isAwaited }} />
          {service.isSilent && (
            <View style={BELOW_LOGO}>
              <MissingPart text={t('dynamic.errors.serviceUnreachable')} />
            </View>
          )}
        </View>
      ) : (
        <WelcomePage {...actions} />
      )}
    </>
  )
}
