// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { listenForPulls } from './pulls.web'

const scroller = document.createElement('div')
let released: number[] = []
let stop: () => void

beforeEach(() => {
  vi.useFakeTimers()
  released = []
  scroller.scrollTop = 0
  stop = listenForPulls(scroller, { onPull() {}, onRelease: (distance) => released.push(distance) })
})
afterEach(() => {
  stop()
  vi.useRealTimers()
})

const finger = (type: string, y?: number) => {
  const event = new Event(type, { cancelable: true })
  scroller.dispatchEvent(Object.assign(event, { touches: y === undefined ? [] : [{ clientY: y }] }))
  return event
}
const wheel = (deltaY: number) => scroller.dispatchEvent(new WheelEvent('wheel', { deltaY }))

// Each row holds the scroll position at the touch, the finger's heights and the distances
// released: from 100 to 220 is 120.
test.each([
  ['goes down is a pull', 0, [100, 150, 220], [120]],
  ['comes back up takes the pull back', 0, [100, 180, 90], []],
  ['first goes up scrolls on, even when it turns', 0, [100, 60, 180], []],
  ['starts further down in the content only scrolls', 40, [100, 150, 220], []],
])('a finger that %s', (_, scrollTop, [start, ...moves], distances) => {
  scroller.scrollTop = scrollTop
  finger('touchstart', start)
  // The content is at its top by now, so the last row proves that the position at the start of the
  // touch decides.
  scroller.scrollTop = 0
  moves.forEach((y) => finger('touchmove', y))
  finger('touchend')
  expect(released).toEqual(distances)
})

test('a wheel pulls until it rests, and what is left of a long way up does not', () => {
  scroller.scrollTop = 300
  wheel(-120)
  scroller.scrollTop = 0
  wheel(-120)
  // Longer than the 200 ms of rest, so this turn ends and the next wheel begins a new one at the
  // top.
  vi.advanceTimersByTime(250)
  expect(released).toEqual([])

  wheel(-120)
  vi.advanceTimersByTime(150)
  // Comes before the 200 ms are over and starts them anew, so the distance grows from 120 to 160
  // without a release.
  wheel(-40)
  vi.advanceTimersByTime(150)
  expect(released).toEqual([])
  vi.advanceTimersByTime(100)
  expect(released).toEqual([160])
})
