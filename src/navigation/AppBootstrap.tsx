import { Slot, ThemeProvider, useSegments } from 'expo-router'
import { PORTFOLIO_QUERY_KEY, useSupportedTokens } from '@/api'
import { queryClient } from '@/api/query-client'
import { HAS_GALLERY } from '@/platform/gallery-route'
import { logLine } from '@/platform/log'
import { getPasscodeForBoot, useSession, type AutoLockKey } from '@/session'
import { ToastHost } from '@/ui'
import { LayoutBackground } from '@/ui/layout'
import { EmbeddedWalletBootstrap } from '@/wallet'
import { DismissKeyboardOnRouteChange } from './DismissKeyboardOnRouteChange'
import { RootNavigator } from './RootNavigator'
import { SplashScreenController } from './SplashScreenController'
import { appNavigationTheme } from './theme'

const refreshBalances = () => {
  logLine('[portfolio] embedded wallet ready — refetching balances')
  void queryClient.invalidateQueries({ queryKey: PORTFOLIO_QUERY_KEY })
}

export function AppBootstrap({ autoLock }: { autoLock: AutoLockKey }) {
  const segments: readonly string[] = useSegments()
  const isGallery = HAS_GALLERY && segments[0] === 'gallery'
  return (
    <ThemeProvider value={appNavigationTheme}>
      <SplashScreenController />
      <LayoutBackground>
        {isGallery ? <Slot /> : <App autoLock={autoLock} />}
        <ToastHost />
      </LayoutBackground>
    </ThemeProvider>
  )
}

function App({ autoLock }: { autoLock: AutoLockKey }) {
  const { session, isLoading } = useSession()
  useSupportedTokens(session !== null)
  return (
    <>
      <EmbeddedWalletBootstrap resolvePassword={getPasscodeForBoot} onWalletReady={refreshBalances} />
      <DismissKeyboardOnRouteChange />
      {!isLoading && <RootNavigator isSignedIn={session !== null} autoLock={autoLock} />}
    </>
  )
}
