/*
 * Runs the start-up calls while the module loads, then draws the wrappers that the whole app lives
 * in. AppBootstrap and the two hosts get gestures, safe area, keyboard handling, theme and queries
 * from the layers around them, so a host that is moved outwards loses what it passes. The
 * auto-lock choice goes through to AppBootstrap unchanged.
 */
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { QueryProvider } from '@/api/QueryProvider'
import { AboveKeyboard } from '@/platform/AboveKeyboard'
import { startCrashReports, withCrashReports } from '@/platform/crash-reports'
import { useFontsReady } from '@/platform/fonts'
import { holdNativeSplash } from '@/platform/native-splash'
import { SafeArea } from '@/platform/SafeArea'
import { forceDarkAppearance, setSystemBackground } from '@/platform/system-look'
import type { AutoLockKey } from '@/session'
import { KeyboardRescueHost } from '@/ui'
import { LayoutBackground } from '@/ui/layout'
import { AppTheme } from '@/ui/theme'
import { colors } from '@/ui/tokens'
import { DynamicWebViewHost } from '@/wallet'
import { AppBootstrap } from './AppBootstrap'
import { connectFloors } from './connections'
import { DismissKeyboardBoundary } from './DismissKeyboardBoundary'

// At module level these run at import, before any render can reach for a hook that connectFloors
// hands over.
holdNativeSplash()
connectFloors()
startCrashReports()
setSystemBackground(colors.surface.primary)
forceDarkAppearance()

/** The auto-lock choice belongs to a feature, so the route hands it down. */
export const RootLayout = withCrashReports(function RootLayout({ autoLock }: { autoLock: AutoLockKey }) {
  const fontsReady = useFontsReady()
  // Until the fonts are ready nothing below is mounted, so no effect of AppBootstrap or the hosts
  // runs before that.
  if (!fontsReady) return <LayoutBackground />
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <SafeArea>
        <AboveKeyboard>
          <AppTheme>
            <QueryProvider>
              <DynamicWebViewHost />
              <KeyboardRescueHost />
              <DismissKeyboardBoundary>
                <AppBootstrap autoLock={autoLock} />
              </DismissKeyboardBoundary>
            </QueryProvider>
          </AppTheme>
        </AboveKeyboard>
      </SafeArea>
    </GestureHandlerRootView>
  )
})
