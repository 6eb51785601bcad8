import { onAppStateChange, type AppStateName } from '@/platform/app-state'
import { stopwatch } from '@/platform/steady-clock'
import { isAutoLockSuppressed } from './app-lock-store'

const ACTIVITY_REARM_INTERVAL_MS = 1000
const BACKGROUND_TOUCH_GRACE_MS = 1500
/** Whoever left right after a touch finds the app open for that long. */
const BACK_WITHIN_MS = 30_000

export type LockAction = 'lock' | 'arm' | 'ignore'

export function nextLockAction(state: AppStateName, elapsed: number, duration: number): LockAction {
  if (state === 'background') return 'lock'
  // A mere banner of the system makes an app inactive.
  if (state === 'inactive') return 'ignore'
  return elapsed >= duration ? 'lock' : 'arm'
}

/** Calls `lock` once nobody has touched the app for the duration, or as soon as it is left. */
export function watchInactivity(duration: number, lock: () => void) {
  let timer: ReturnType<typeof setTimeout>
  let sinceArmed: () => number
  let sinceTouch = () => Infinity
  /** Why the app stayed open when it was left. */
  let leave: 'for its own' | 'just touched' | null = null
  let sinceLeft = () => 0
  let sinceHidden: (() => number) | null = null

  const wait = (ms: number) => {
    clearTimeout(timer)
    timer = setTimeout(lock, ms)
  }
  const arm = () => {
    sinceArmed = stopwatch()
    wait(duration)
  }

  const stopListening = onAppStateChange((state) => {
    const goneFor = sinceHidden?.() ?? 0
    sinceHidden = state === 'background' ? (sinceHidden ?? stopwatch()) : null
    if (leave === 'just touched' && goneFor >= BACK_WITHIN_MS) return lock()
    if (state !== 'active') {
      if (!leave) sinceLeft = stopwatch()
      if (isAutoLockSuppressed()) leave = 'for its own'
      else if (sinceTouch() < BACKGROUND_TOUCH_GRACE_MS) leave = 'just touched'
      else if (nextLockAction(state, sinceArmed(), duration) === 'lock') lock()
      return
    }
    const reason = leave
    leave = null
    // A picker that was forgotten holds off the lock no longer than the app itself would have stayed open.
    if (reason === 'for its own') return sinceLeft() >= duration ? lock() : arm()
    // Phones stop timers in the background, so only the clock knows how long the app was away.
    const idleFor = sinceArmed()
    if (nextLockAction(state, idleFor, duration) === 'lock') lock()
    else if (reason) arm()
    else wait(duration - idleFor)
  })
  arm()

  return {
    noteTouch() {
      sinceTouch = stopwatch()
      if (sinceArmed() >= ACTIVITY_REARM_INTERVAL_MS) arm()
    },
    setDuration(ms: number) {
      duration = ms
      arm()
    },
    stop() {
      clearTimeout(timer)
      stopListening()
    },
  }
}

/**
 * Calls `forget` once the app has been left. In front of a prompt that the app itself has opened it counts as left after
 * the duration, as behind the lock.
 */
export function watchLeaving(duration: number, forget: () => void): () => void {
  let sinceLeft: (() => number) | null = null
  return onAppStateChange((state) => {
    if (state !== 'active') {
      sinceLeft ??= stopwatch()
      if (state === 'background' && !isAutoLockSuppressed()) forget()
      return
    }
    if (sinceLeft && sinceLeft() >= duration) forget()
    sinceLeft = null
  })
}
