/*
 * Pins the generated pattern to fixed values, so that a change to the arithmetic or to the order
 * of draws shows up.
 */
import { expect, test } from 'vitest'
import { identiconOf } from './identicon'

test('an address has the picture that it has everywhere', () => {
  const { foreground, background, spot, cells } = identiconOf('abc')
  expect([foreground, background, spot]).toEqual(['#110707', '#120707', '#fe6017'])
  // Two rows of eight, each a mirror of itself: 1 0 1 1 and then 1 1 0 1.
  expect(cells.slice(0, 16)).toEqual([1, 0, 1, 1, 1, 1, 0, 1, 0, 0, 0, 2, 2, 0, 0, 0])
})

test('nothing is a black disc', () => {
  const { foreground, background, cells } = identiconOf('')
  expect([foreground, background, new Set(cells)]).toEqual(['#000000', '#000000', new Set([0])])
})
