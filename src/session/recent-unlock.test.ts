import { beforeEach, expect, test, vi } from 'vitest'
import { NEVER_UNLOCKED, useAppLockStore } from './app-lock-store'
import { confirmOwner } from './recent-unlock'

const MINUTE = 60_000
const { unlock } = useAppLockStore.getState()

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] })
  unlock()
  return () => void vi.useRealTimers()
})

test.each([
  ['an unlock in the last minute is enough', () => vi.advanceTimersByTime(MINUTE - 1), true],
  ['an earlier one is not', () => vi.advanceTimersByTime(MINUTE), false],
  ['nor is one from before a sleep', () => vi.setSystemTime(Date.now() + MINUTE), false],
  ['nor one from before somebody has set the clock back', () => vi.setSystemTime(Date.now() - 1), false],
  ['nor one from before a sign-out', () => useAppLockStore.setState(NEVER_UNLOCKED), false],
])('%s', (_, happens, isConfirmed) => {
  happens()
  expect(confirmOwner()).toBe(isConfirmed)
  expect(useAppLockStore.getState().isLocked).toBe(!isConfirmed)
  unlock()
  expect(confirmOwner()).toBe(true)
})
