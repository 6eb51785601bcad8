import { use, useEffect, useSyncExternalStore } from 'react'
import { currentAppState, onAppStateChange } from '@/platform/app-state'
import { useAppLockStore } from '@/session'
import { PageInFront } from '@/ui'

/** Whether somebody can see and touch the page around. Whoever leaves the app right after a touch leaves the lock open. */
export function useIsInReach(): boolean {
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isActive = useSyncExternalStore(onAppStateChange, currentAppState) === 'active'
  return use(PageInFront) && isActive && !isLocked
}

/** For the page that shows how a run ended: from here on, people know it. */
export function useAcknowledged(acknowledge: (() => void) | undefined): void {
  const isInReach = useIsInReach()
  useEffect(() => {
    if (isInReach) acknowledge?.()
  }, [isInReach, acknowledge])
}
