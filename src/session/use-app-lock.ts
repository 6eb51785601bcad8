import { useEffect, useLayoutEffect, useRef } from 'react'
import { useAppLockStore } from './app-lock-store'
import { AUTO_LOCK_MS, type AutoLockKey } from './auto-lock-key'
import { watchInactivity } from './inactivity'

export function useAppLock(enabled: boolean, autoLockDuration: AutoLockKey): { handleUserActivity: () => void } {
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const watch = useRef<ReturnType<typeof watchInactivity> | null>(null)
  const duration = AUTO_LOCK_MS[autoLockDuration]

  // Before the first frame is painted, for it may show a balance.
  useLayoutEffect(() => {
    const { hasUnlockedThisLaunch, lock } = useAppLockStore.getState()
    if (!enabled) useAppLockStore.setState({ isLocked: false })
    else if (!hasUnlockedThisLaunch) lock()
  }, [enabled])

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
