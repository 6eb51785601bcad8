import { create } from 'zustand'

type AppLock = { getState: () => { isLocked: boolean }; subscribe: (listener: () => void) => () => void }

const NEVER_LOCKED: AppLock = { getState: () => ({ isLocked: false }), subscribe: () => () => {} }

/** What the kit knows of the app's lock, which lies above it. */
export const useSheetLock = create(() => ({ isLocked: false }))

let connected = NEVER_LOCKED
let disconnect = () => {}

/** Until start-up hands the lock over, nothing is locked. The function it gives back connects the former lock again. */
export function connectAppLock(lock: AppLock): () => void {
  const former = connected
  const follow = () => useSheetLock.setState({ isLocked: lock.getState().isLocked })
  disconnect()
  connected = lock
  disconnect = lock.subscribe(follow)
  follow()
  return () => void connectAppLock(former)
}
