// @vitest-environment jsdom
import { onlineManager } from '@tanstack/react-query'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from './fake-wallet-service'
import { keepLoading, loadIfNeeded } from './service-load'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const app = phone().app
/**
 * Like a real retry, the mock puts the state back to loading, which ends the failed state and
 * starts the minute of silence anew.
 */
const loads = vi.fn(async () => service.setLoadState({ status: 'loading' }) as never)
const fail = () => service.setLoadState({ status: 'failed' })
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms)

/**
 * The line has to go off before it comes on, since onlineManager tells its listeners of changes
 * alone.
 */
const EVENTS = {
  'a press': loadIfNeeded,
  'the line': () => (onlineManager.setOnline(false), onlineManager.setOnline(true)),
  'the return to the app': () => ((app.state = 'background'), (app.state = 'active')),
}

let stop = () => {}

beforeEach(() => {
  vi.useFakeTimers()
  service.sdk.retry = loads.mockClear()
  service.setLoadState({ status: 'loading' })
  // Started while the state is loading, so no timer runs until a test calls fail().
  stop = keepLoading()
})
afterEach(() => {
  stop()
  vi.useRealTimers()
})

test('a failed load begins again ten seconds after each failure, and no slow one is cut off', async () => {
  for (const times of [1, 2]) {
    fail()
    await pass(9900)
    expect(loads).toHaveBeenCalledTimes(times - 1)
    await pass(100)
    expect(loads).toHaveBeenCalledTimes(times)
  }
  await pass(600_000)
  expect(loads).toHaveBeenCalledTimes(2)
})

test('in the background it waits for the return', async () => {
  fail()
  app.state = 'background'
  await pass(60_000)
  // The ten-second timer has already fired in the background and done nothing. The line's return
  // is refused for the same reason, which leaves the load to the app's return.
  onlineManager.setOnline(false)
  onlineManager.setOnline(true)
  expect(loads).not.toHaveBeenCalled()
  app.state = 'active'
  expect(loads).toHaveBeenCalledOnce()
})

test.each<[keyof typeof EVENTS, silent: number]>([
  ['a press', 1],
  ['the line', 1],
  ['the return to the app', 0],
])('%s begins a failed load at once, leaves one under way alone, and one that has been silent for a minute: %i', async (event, silent) => {
  fail()
  EVENTS[event]()
  expect(loads).toHaveBeenCalledOnce()
  await pass(59_000)
  EVENTS[event]()
  expect(loads).toHaveBeenCalledOnce()
  // Now 59,000 + 1000 ms have passed since the load began. The first event may load again, and
  // that resets the start, so the second finds a fresh load: 1 + 1 calls. The return to the app
  // looks at failed loads alone and stays at 1.
  await pass(1000)
  EVENTS[event]()
  EVENTS[event]()
  expect(loads).toHaveBeenCalledTimes(1 + silent)
})
