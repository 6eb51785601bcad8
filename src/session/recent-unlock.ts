import { useAppLockStore } from './app-lock-store'

const RECENT_MS = 60_000

/**
 * For what would let whoever holds the phone take the account along, or end it. Without an unlock in the last minute it only
 * locks the app: an unlock tells who is there and not what they want, so it carries nothing out, and they press again.
 */
export function confirmOwner(): boolean {
  const { sinceUnlock, lock } = useAppLockStore.getState()
  if (sinceUnlock() < RECENT_MS) return true
  lock()
  return false
}
