import { create } from 'zustand'

type AppLock = { getState: () => { isLocked: boolean }; subscribe: (listener: () => void) => () => void }

/** What the kit knows of the app's lock, which lies above it. Until one is connected, nothing is locked. */
export const useSheetLock = create(() => ({ isLocked: false }))

let disconnect = () => {}

export function connectAppLock(lock: AppLock): void {
  const follow = () => useSheetLock.setState({ isLocked: lock.getState().isLocked })
  disconnect()
  disconnect = lock.subscribe(follow)
  follow()
}
