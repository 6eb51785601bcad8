/*
 * Checks the colour of the edge fade against the gradient of the free plan.
 */
import { expect, test } from 'vitest'
import { planEdgeFade } from './plan-gradient'

// At 0.12, two fifths of the way from 0.1 to 0.15, red goes from 63 towards 39: 53.4, rounded to
// 53.
test.each([
  ['between two stops', 0.12, '53, 96, 189'],
  ['on a stop', 0.1, '63, 106, 199'],
  ['at the very top', 0, '135, 178, 255'],
  ['below the last stop', 1, '0, 2, 16'],
])('what scrolls away takes the colour that the background has %s', (_, position, colour) => {
  expect(planEdgeFade('free', position)).toEqual([`rgb(${colour})`, `rgba(${colour}, 0)`])
})
