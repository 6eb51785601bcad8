// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { AppStateName } from '@/platform/app-state'
import { phone } from '@/testing/phone'
import { withoutAutoLock } from './app-lock-store'
import { watchInactivity, watchLeaving } from './inactivity'

const MINUTE = 60000
const app = () => phone().app
const turn = (state: AppStateName) => void (app().state = state)
const pass = (ms: number) => vi.advanceTimersByTime(ms)
/** Phones stop timers while an app is away. */
const passWithoutTimers = (ms: number) => vi.setSystemTime(Date.now() + ms)

let lock: ReturnType<typeof vi.fn<() => void>>
let watch: ReturnType<typeof watchInactivity>

beforeEach(() => {
  vi.useFakeTimers()
  turn('active')
  lock = vi.fn<() => void>()
  watch = watchInactivity(MINUTE, lock)
  pass(10000)
})

afterEach(() => {
  watch.stop()
  vi.useRealTimers()
})

const leaveFor = (ms: number, leave: AppStateName = 'background') => {
  turn(leave)
  passWithoutTimers(ms)
  turn('active')
}

test.each<[string, () => void, boolean]>([
  ['a minute without a touch locks', () => pass(50000), true],
  ['a touch starts the minute anew', () => (watch.noteTouch(), pass(59999)), false],
  ['leaving locks at once', () => turn('background'), true],
  ['leaving right after a touch does not', () => (watch.noteTouch(), pass(1499), turn('background')), false],
  ['leaving a little later does', () => (watch.noteTouch(), pass(1500), turn('background')), true],
  ['a banner of the system does not', () => (turn('inactive'), turn('active')), false],
  ['a banner does not prolong the minute', () => (pass(40000), turn('inactive'), turn('active'), pass(10000)), true],
  ['who left right after a touch and is back soon has the whole minute again', () => (watch.noteTouch(), pass(500), leaveFor(29999), pass(MINUTE - 1)), false],
  ['who left right after a touch and comes back later has to unlock', () => (watch.noteTouch(), leaveFor(30000)), true],
  ['a banner right after a touch does not lock', () => (watch.noteTouch(), leaveFor(MINUTE - 1, 'inactive')), false],
  [
    'only the time in the background counts',
    () => (watch.noteTouch(), turn('inactive'), pass(1000), turn('background'), passWithoutTimers(29999), turn('inactive'), pass(5000), turn('active')),
    false,
  ],
  ['who left right after a touch and has set the clock back has to unlock', () => (watch.noteTouch(), leaveFor(45000 - 3_600_000)), true],
  ['a clock that is set back under a banner locks', () => leaveFor(-MINUTE, 'inactive'), true],
  ['hours under a banner lock too', () => leaveFor(MINUTE, 'inactive'), true],
  ['a new duration counts from now', () => (watch.setDuration(2 * MINUTE), pass(2 * MINUTE - 1)), false],
])('%s', (_, act, isLocked) => {
  act()
  expect(lock.mock.calls.length > 0).toBe(isLocked)
})

test('what the app itself opens may stay in front for as long as the app would stay open', async () => {
  let close = () => {}
  const picker = withoutAutoLock(() => new Promise<void>((resolve) => (close = resolve)))
  leaveFor(MINUTE - 1)
  expect(lock).not.toHaveBeenCalled()
  turn('inactive')
  leaveFor(MINUTE)
  expect(lock).toHaveBeenCalledTimes(1)
  close()
  await picker
})

test('on the pages before home, too, a forgotten prompt counts as leaving', async () => {
  const forget = vi.fn()
  const stop = watchLeaving(MINUTE, forget)
  let close = () => {}
  const prompt = withoutAutoLock(() => new Promise<void>((resolve) => (close = resolve)))
  leaveFor(MINUTE - 1)
  expect(forget).not.toHaveBeenCalled()
  leaveFor(MINUTE)
  expect(forget).toHaveBeenCalledTimes(1)
  close()
  await prompt
  turn('background')
  expect(forget).toHaveBeenCalledTimes(2)
  stop()
})
