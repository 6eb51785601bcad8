import { steadyNow } from '@/platform/steady-clock'
import { useAppLockStore, type AppLockState } from './app-lock-store'

const RECENT_MS = 60_000

const opened = () =>
  new Promise<AppLockState>((resolve) => {
    const stop = useAppLockStore.subscribe((lock) => {
      if (lock.isLocked) return
      stop()
      resolve(lock)
    })
  })

/**
 * For what would let whoever holds the phone take the account along: without an unlock in the last minute, the lock comes
 * first. Whoever opens it much later did not press the button.
 */
export async function confirmOwner(): Promise<boolean> {
  const { unlockedAt, lock } = useAppLockStore.getState()
  if (steadyNow() - unlockedAt < RECENT_MS) return true
  const pressedAt = Date.now()
  const open = opened()
  lock()
  // A sign-out opens the lock, too.
  const isUnlocked = (await open).unlockedAt > unlockedAt
  const waited = Date.now() - pressedAt
  return isUnlocked && waited >= 0 && waited < RECENT_MS
}
