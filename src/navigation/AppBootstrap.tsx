/*
 * Draws the root of the app: theme, background, toasts and privacy cover around either the gallery
 * alone or the app proper. The app proper holds its navigator back until the session has loaded
 * and the texts are ready, with the splash lying over it meanwhile. When the time limit runs out,
 * it stops waiting for the texts and the logo, but still waits for the session.
 */
import { Slot, ThemeProvider, useSegments } from 'expo-router'
import { useCallback, useEffect, useState } from 'react'
import { PORTFOLIO_QUERY_KEY, useSupportedTokens } from '@/api'
import { queryClient } from '@/api/query-client'
import { useTextsReady } from '@/i18n'
import { GALLERY_STANDS_ALONE } from '@/platform/gallery-route'
import { logLine } from '@/platform/log'
import { getPasscodeForBoot, useSession, type AutoLockKey } from '@/session'
import { ToastHost } from '@/ui'
import { useLatch } from '@/ui/hooks'
import { LayoutBackground } from '@/ui/layout'
import { EmbeddedWalletBootstrap } from '@/wallet'
import { BootSplash } from './BootSplash'
import { DismissKeyboardOnRouteChange } from './DismissKeyboardOnRouteChange'
import { PrivacyCover } from './PrivacyCover'
import { RootNavigator } from './RootNavigator'
import { SplashScreenController } from './SplashScreenController'
import { appNavigationTheme } from './theme'
import { WithoutLentParams } from './WithoutLentParams'

const refreshBalances = () => {
  logLine('[portfolio] embedded wallet ready — refetching balances')
  // Marks the portfolio queries as stale, and those in use are fetched again at once. Nothing
  // waits for the result.
  void queryClient.invalidateQueries({ queryKey: PORTFOLIO_QUERY_KEY })
}

const SPLASH_MS = 4000

export function AppBootstrap({ autoLock }: { autoLock: AutoLockKey }) {
  const segments: readonly string[] = useSegments()
  const isGallery = GALLERY_STANDS_ALONE && segments[0] === 'gallery'
  return (
    <ThemeProvider value={appNavigationTheme}>
      <SplashScreenController />
      <LayoutBackground>
        {isGallery ? <Slot /> : <App autoLock={autoLock} />}
        <ToastHost />
        <PrivacyCover />
      </LayoutBackground>
    </ThemeProvider>
  )
}

function App({ autoLock }: { autoLock: AutoLockKey }) {
  const { session, isLoading, bootStall } = useSession()
  const [hasShownLogo, setShownLogo] = useState(false)
  const endLogo = useCallback(() => setShownLogo(true), [])
  const [isLate, setLate] = useState(false)
  const hasTexts = useTextsReady()
  // Latched, so that a later spell of loading does not unmount the navigator and lose its pages.
  const hasBegun = useLatch(!isLoading && (hasTexts || isLate))
  useSupportedTokens(session !== null)

  useEffect(() => {
    // Counts from the first mount, not from the end of loading.
    const timer = setTimeout(() => setLate(true), SPLASH_MS)
    return () => clearTimeout(timer)
  }, [])

  // The wallet part stands outside the condition, so it starts while the splash is still up. With
  // the session there after 1 s, the texts after 2 s and the logo done after 3 s, the navigator
  // mounts at 2 s beneath the splash, which begins to leave at 3 s.
  return (
    <>
      <EmbeddedWalletBootstrap resolvePassword={getPasscodeForBoot} onWalletReady={refreshBalances} />
      <DismissKeyboardOnRouteChange />
      {hasBegun && (
        <WithoutLentParams>
          <RootNavigator isSignedIn={session !== null} autoLock={autoLock} />
        </WithoutLentParams>
      )}
      <BootSplash visible={!hasBegun || !(hasShownLogo || isLate)} stall={bootStall} onAnimationDone={endLogo} />
    </>
  )
}
