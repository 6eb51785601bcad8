import { create } from 'zustand'
import { stopwatch } from '@/platform/steady-clock'

export type AppLockState = {
  isLocked: boolean
  hasUnlockedThisLaunch: boolean
  /** The lock screen leaves out its next prompt: the person has just signed in. */
  suppressBiometricOnce: boolean
  /** Before the first time, and after a sign-out, long ago. */
  sinceUnlock: () => number
  lock: () => void
  unlock: () => void
}

export const NEVER_UNLOCKED = { isLocked: false, hasUnlockedThisLaunch: false, suppressBiometricOnce: false, sinceUnlock: () => Infinity }

export const useAppLockStore = create<AppLockState>()((set) => ({
  ...NEVER_UNLOCKED,
  lock: () => set({ isLocked: true }),
  unlock: () => set({ isLocked: false, hasUnlockedThisLaunch: true, suppressBiometricOnce: false, sinceUnlock: stopwatch() }),
}))

let holds = 0

/** For what the app itself opens in front of itself, such as a picker or a prompt of the system. */
export async function withoutAutoLock<T>(action: () => Promise<T>): Promise<T> {
  holds += 1
  try {
    return await action()
  } finally {
    holds -= 1
  }
}

export const isAutoLockSuppressed = (): boolean => holds > 0
