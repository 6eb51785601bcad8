import { useIsFocused } from 'expo-router'
import { useEffect, useState, useSyncExternalStore } from 'react'
import { currentAppState, onAppStateChange } from '@/platform/app-state'
import { useAppLockStore } from '@/session'

/** The camera runs in front only. What went wrong with it is forgotten once the app comes back. */
export function useCameraTurns() {
  const [problem, setProblem] = useState<string | null>(null)
  const isAppInFront = useSyncExternalStore(onAppStateChange, currentAppState) === 'active'
  const isLocked = useAppLockStore((lock) => lock.isLocked)
  const isActive = useIsFocused() && isAppInFront && !isLocked

  useEffect(() => {
    if (isAppInFront) setProblem(null)
  }, [isAppInFront])

  return { isActive, problem, onError: (error: Error) => setProblem(error.message.split('\n')[0]!) }
}
