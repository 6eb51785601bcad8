import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useAppLockStore } from './app-lock-store'
import { AUTO_LOCK_MS, type AutoLockKey } from './auto-lock-key'
import { watchInactivity } from './inactivity'

/** Whether the app is locked. It is from the first frame on, which may show a balance, unless somebody has unlocked in this launch. */
export function useLaunchLock(enabled: boolean): boolean {
  const { isLocked, hasUnlockedThisLaunch } = useAppLockStore()
  const [hasBegun, setBegun] = useState(false)
  useLayoutEffect(() => {
    const now = useAppLockStore.getState()
    if (!enabled) useAppLockStore.setState({ isLocked: false })
    else if (!now.hasUnlockedThisLaunch) now.lock()
    setBegun(true)
    // Elsewhere nobody could open it, and it would hide the sheets there. Whoever comes back unlocks.
    return () => useAppLockStore.setState(({ isLocked }) => (isLocked ? { isLocked: false, hasUnlockedThisLaunch: false } : {}))
  }, [enabled])
  return enabled && (hasBegun ? isLocked : !hasUnlockedThisLaunch)
}

export function useAppLock(enabled: boolean, autoLockDuration: AutoLockKey): { handleUserActivity: () => void } {
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const watch = useRef<ReturnType<typeof watchInactivity> | null>(null)
  const duration = AUTO_LOCK_MS[autoLockDuration]

  useEffect(() => {
    if (!enabled || isLocked) return
    const started = watchInactivity(duration, useAppLockStore.getState().lock)
    watch.current = started
    return () => {
      watch.current = null
      started.stop()
    }
    // A change of the duration must not forget the last touch.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [enabled, isLocked])

  useEffect(() => watch.current?.setDuration(duration), [duration])

  return { handleUserActivity: () => watch.current?.noteTouch() }
}
