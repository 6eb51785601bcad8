import { useEffect, type ReactNode } from 'react'
import { View } from 'react-native'
import { onAppStateChange } from '@/platform/app-state'
import { Coverable, TopLayer } from '@/platform/TopLayer'
import { watchTouches } from '@/platform/touch-watch'
import { dismissKeyboard } from '@/ui/dismiss-keyboard'
import { useAppLockStore } from './app-lock-store'
import { AppLockScreen } from './AppLockScreen'
import type { AutoLockKey } from './auto-lock-key'
import { useAppLock } from './use-app-lock'

type Props = { enabled: boolean; autoLockDuration: AutoLockKey; children?: ReactNode }

/** Covers the signed-in app while it is locked. What lies below stays as it was left. */
export function AppLockGate({ enabled, autoLockDuration, children }: Props) {
  const isLocked = useAppLockStore((lock) => lock.isLocked) && enabled
  const { handleUserActivity } = useAppLock(enabled, autoLockDuration)

  useEffect(() => {
    if (!isLocked) return
    dismissKeyboard()
    return onAppStateChange((state) => state === 'active' && dismissKeyboard())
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
