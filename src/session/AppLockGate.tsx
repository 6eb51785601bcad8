import { useEffect, type ReactNode } from 'react'
import { View } from 'react-native'
import { onAppStateChange } from '@/platform/app-state'
import { onBackRequest } from '@/platform/back-request'
import { Coverable, TopLayer } from '@/platform/TopLayer'
import { watchTouches } from '@/platform/touch-watch'
import { dismissKeyboard } from '@/ui/dismiss-keyboard'
import { AppLockScreen } from './AppLockScreen'
import type { AutoLockKey } from './auto-lock-key'
import { useAppLock, useLaunchLock } from './use-app-lock'

type Props = { enabled: boolean; autoLockDuration: AutoLockKey; children?: ReactNode }

/** Covers the signed-in app while it is locked. What lies below stays as it was left. */
export function AppLockGate({ enabled, autoLockDuration, children }: Props) {
  const isLocked = useLaunchLock(enabled)
  const { handleUserActivity } = useAppLock(enabled, autoLockDuration)

  useEffect(() => {
    if (!isLocked) return
    dismissKeyboard()
    const stops = [
      onAppStateChange((state) => state === 'active' && dismissKeyboard()),
      // The phone's back button would leave pages that nobody sees.
      onBackRequest(() => true),
    ]
    return () => stops.forEach((stop) => stop())
  }, [isLocked])

  return (
    <View {...watchTouches({ onStart: handleUserActivity, onMove: handleUserActivity })} style={{ flex: 1 }}>
      <Coverable isCovered={isLocked}>{children}</Coverable>
      {isLocked && (
        <TopLayer layer="lock">
          <AppLockScreen />
        </TopLayer>
      )}
    </View>
  )
}
