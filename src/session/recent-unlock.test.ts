import { beforeEach, expect, test, vi } from 'vitest'
import { NEVER_UNLOCKED, useAppLockStore } from './app-lock-store'
import { confirmOwner } from './recent-unlock'

const MINUTE = 60_000
const { unlock } = useAppLockStore.getState()
const signOut = () => useAppLockStore.setState(NEVER_UNLOCKED)

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] })
  unlock()
  return () => void vi.useRealTimers()
})

test('an unlock in the last minute is enough', async () => {
  vi.advanceTimersByTime(MINUTE - 1)
  expect(await confirmOwner()).toBe(true)
  expect(useAppLockStore.getState().isLocked).toBe(false)
})

test.each([
  ['whoever unlocks goes on', 1000, unlock, true],
  ['who comes a minute later did not ask for it', MINUTE, unlock, false],
  ['a sign-out is no unlock', 1000, signOut, false],
])('after that the lock comes first: %s', async (_, waits, opens, answer) => {
  vi.advanceTimersByTime(MINUTE)
  const asked = confirmOwner()
  expect(useAppLockStore.getState().isLocked).toBe(true)
  vi.advanceTimersByTime(waits)
  opens()
  expect(await asked).toBe(answer)
})
