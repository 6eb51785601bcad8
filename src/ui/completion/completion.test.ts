/*
 * Pins down the random numbers behind the burst and the font size picked for an amount.
 */
import { expect, test } from 'vitest'
import { resolveAmountHeroTypography, seededRandom } from '.'

// Seeds 0 and 2 ** 32 must agree: the seed counts modulo 32 bits.
test('a seed gives the published numbers, on every device', () => {
  const random = seededRandom(0)
  expect([random(), random(), random()]).toEqual([0.26642920868471265, 0.0003297457005828619, 0.2232720274478197])
  expect(seededRandom(2 ** 32)()).toBe(0.26642920868471265)
})

test.each([
  ['', 0, 64],
  ['$12.00', 0, 64],
  ['$1,234.56', 0, 48],
  ['1.234,56\u00a0€', 0, 48],
  ['1.234,56\u00a0€', 100, 40],
  ['$1,234,567.89', 0, 40],
  ['$12,345,678,901.23', 0, 32],
])('the large amount "%s", with %i points of its line taken, is %i high', (label, reserved, size) => {
  expect(resolveAmountHeroTypography(label, reserved).fontSize).toBe(size)
})
