// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { useSinglePress } from './single-press'

afterEach(() => void vi.useRealTimers())

// In the third row the press at 399 is refused without extending the guard, so 400 counts. The one
// at 750 comes only 350 after that and is refused.
test.each([
  ['300 ms apart count once', [0, 300], [0]],
  ['400 ms apart count twice', [0, 400], [0, 400]],
  ['are measured from the last accepted one', [0, 399, 400, 750], [0, 400]],
  ['count after the clock was set back', [0, -60_000], [0, -60_000]],
])('presses %s', (_, at, accepted) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const handler = vi.fn()
  const { result, rerender } = renderHook(({ onPress }) => useSinglePress(onPress), { initialProps: { onPress: (time: number) => handler(time) } })
  for (const time of at) {
    // The base keeps the clock positive when a row goes back by 60 000.
    vi.setSystemTime(100_000 + time)
    result.current(time)
    // A new handler inherits the guard of the old one.
    rerender({ onPress: (next) => handler(next) })
  }
  // Each press passes its own time, so the handler's arguments are the list of accepted presses.
  expect(handler.mock.calls.flat()).toEqual(accepted)
})
