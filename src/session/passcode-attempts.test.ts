// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { emptyStorage, phone } from '@/testing/phone'
import { clearFailedPasscodeAttempts, getFailedPasscodeAttempts, registerFailedPasscodeAttempt } from './passcode-attempts'

const ITEM = 'auth-passcode-attempts'
const storage = phone().secureStorage
/**
 * Writes past the module, so its remembered count does not learn of the value.
 */
const keep = (value: string) => localStorage.setItem(`secure/${ITEM}`, JSON.stringify({ value, options: null }))

/** At most two answers of the storage are awaited, for 2 s each. */
async function inTime(count: Promise<number>) {
  // Registering reads and then writes, each given up after 2000 ms, which makes 4000 ms at most.
  await vi.advanceTimersByTimeAsync(4000)
  return Promise.race([count, 'still waiting'])
}

beforeEach(async () => {
  vi.useFakeTimers()
  Object.assign(storage, { refuses: '', hangs: '' })
  emptyStorage()
  // Sets the count remembered in the module back to 0, which emptying the storage leaves alone.
  await clearFailedPasscodeAttempts()
  return () => void vi.useRealTimers()
})

test.each([
  ['7', 7],
  ['12abc', 12],
  ['-3', 0],
  ['many', 0],
])('%s kept as the count of wrong passcodes is %s', async (value, count) => {
  keep(value)
  expect(await getFailedPasscodeAttempts()).toBe(count)
})

test.each(['refuses', 'hangs'] as const)(
  'where the storage %s, a wrong passcode costs the longest wait, a failed reading nothing, and the right one ends it',
  async (does) => {
    storage[does] = ITEM
    expect(await inTime(getFailedPasscodeAttempts())).toBe(0)
    // The failed reading gives 0 and the new failure makes 1, but the failed write lifts it to 6.
    // The next one counts on from there to 7.
    expect(await inTime(registerFailedPasscodeAttempt())).toBe(6)
    expect(await inTime(registerFailedPasscodeAttempt())).toBe(7)
    expect(await inTime(getFailedPasscodeAttempts())).toBe(7)
    // Not awaited: the remembered count falls to 0 at once, before the storage answers.
    void clearFailedPasscodeAttempts()
    expect(await inTime(getFailedPasscodeAttempts())).toBe(0)
  },
)

test('of the kept and the remembered count the higher one holds', async () => {
  await registerFailedPasscodeAttempt()
  keep('4')
  // Remembered is 1 and kept is 4, so the next is 5. With the storage emptied, the remembered 5
  // leads to 6.
  expect(await registerFailedPasscodeAttempt()).toBe(5)
  localStorage.clear()
  expect(await registerFailedPasscodeAttempt()).toBe(6)
})
