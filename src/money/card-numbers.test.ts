/*
 * Feeds complete, partial and overlong card numbers to functions that clean their own input, so
 * separators and letters in a row must not change a result.
 */
import { expect, test } from 'vitest'
import { detectCardNetwork, formatCardNumberInput, formatCompactCardNumber, getCardLastFour, isValidCardNumberLuhn } from './card-numbers'

// 2720 and 2721 stand on both sides of the upper end of the range that begins with 2. A prefix too
// short to decide, such as 22 or 5, gives null.
test.each([
  ['4111 1111 1111 1111', '4111 1111 1111 1111', '1111', 'visa'],
  ['5500-0000-0000-0004', '5500 0000 0000 0004', '0004', 'mastercard'],
  ['2720 99', '2720 99', '2099', 'mastercard'],
  ['2721', '2721', '2721', null],
  ['2221', '2221', '2221', 'mastercard'],
  ['2300', '2300', '2300', 'mastercard'],
  ['22', '22', '22', null],
  ['5', '5', '5', null],
  ['3782 8224 6310 005', '3782 8224 6310 005', '0005', null],
  ['1234 5678 9012 3456 7890', '1234 5678 9012 3456', '3456', null],
  ['abc', '', '', null],
])('%j is written %j, ends in %j and belongs to %s', (text, written, lastFour, network) => {
  expect([formatCardNumberInput(text), getCardLastFour(text), detectCardNetwork(text)]).toEqual([written, lastFour, network])
})

// Twelve zeros have a digit sum that divides by ten and fail only for their length. The last row
// passes because its seventeenth digit is dropped before the check.
test.each([
  ['4111 1111 1111 1111', true],
  ['4111 1111 1111 1112', false],
  ['3782 8224 6310 005', true],
  ['0000 0000 0000', false],
  ['4111 1111 1111 1111 9', true],
])('%s passes the check of its digits: %s', (text, valid) => {
  expect(isValidCardNumberLuhn(text)).toBe(valid)
})

test('a compact number shows what it is given', () => {
  expect(formatCompactCardNumber('1234')).toBe('\u2022\u2022\u2022\u2022 1234')
})
