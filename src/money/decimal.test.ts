/*
 * Pins how amounts are read, calculated and written as exact decimals. Results are mostly compared
 * as the text of `toMoney`, where a lost digit, a stray sign or an exponent would show. Finished
 * text that cannot be read counts as 0, whereas text still being typed is cleaned up instead, so
 * the same characters may give different results in the two tables.
 */
import { BigNumber } from 'bignumber.js'
import { describe, expect, test } from 'vitest'
import { getCryptoUsdRate } from './currencies'
import { add, Decimal, div, isPositive, isZero, lte, money, mul, parseAmount, sanitizeAmountInput, toMoney } from './decimal'

// With both marks present, the later one opens the decimals. A lone comma does so only with at
// most two digits behind it: "12,50" is 12.5 but "1,234" is 1234, while "1.234" stays a decimal.
test.each([
  ['1,234.50', '1234.5'],
  ['1.234,50', '1234.5'],
  ['12,5', '12.5'],
  ['12,50', '12.5'],
  ['1,234', '1234'],
  ['1,234,567', '1234567'],
  ['1.234', '1.234'],
  ['1\u00a0234,56', '1234.56'],
  ['1\u202f234,56', '1234.56'],
  [' 1 234,56\n', '1234.56'],
  ['5,', '5'],
  ['5.', '5'],
  [',5', '0.5'],
  ['-3.5', '-3.5'],
  ['+3.5', '3.5'],
  ['2e3', '2000'],
  ['12345678901234567890.123456789012345678901', '12345678901234567890.123456789012345678901'],
  ['1e100', `1${'0'.repeat(100)}`],
  ['1e-100', `0.${'0'.repeat(99)}1`],
])('%j is read as %s', (text, value) => {
  expect(toMoney(parseAmount(text))).toBe(value)
})

// In "1,234,56" the two digits after the last comma make the comma a decimal mark, but only the
// first comma is replaced, and "1.234,56" does not fit the pattern. Exponents are accepted up to
// 100 in either direction, so 101 is refused.
test.each(['', '  ', '.', ',', '-', 'abc', '1.2.3', '1.234.567', '1,2,3', '1,234,56', 'Infinity', 'NaN', '0x10', '0b1', '1_000', '1e', '1e101', '1e-101', '9e999999999'])(
  '%j cannot be read and counts as 0',
  (text) => {
    expect(toMoney(parseAmount(text))).toBe('0')
  },
)

test('a long text of digits with rubbish behind it is refused at once', () => {
  // CPU time leaves out the waiting for other processes. `cpuUsage` counts microseconds, so the
  // limit below is one second.
  const before = process.cpuUsage()
  expect(isZero(`${'1'.repeat(200_000)}x`)).toBe(true)
  expect(process.cpuUsage(before).user / 1000).toBeLessThan(1000)
})

test.each([
  [0.1, '0.1'],
  [1e-7, '0.0000001'],
  [1e21, '1000000000000000000000'],
  [NaN, '0'],
  [Infinity, '0'],
  [null, '0'],
  [undefined, '0'],
])('the number %s is exactly %s', (value, text) => {
  expect(toMoney(money(value))).toBe(text)
})

describe('arithmetic', () => {
  test('sums and products keep every digit', () => {
    expect(toMoney(add('99999999999999999999999999', '0.00000000000000000000000001'))).toBe('99999999999999999999999999.00000000000000000000000001')
    expect(toMoney(mul('1.00000000000000000001', '1.00000000000000000001'))).toBe('1.0000000000000000000200000000000000000001')
    expect(toMoney(add(0.1, 0.2))).toBe('0.3')
  })

  // Quotients are cut toward zero after 18 places, which is why 2 / 3 ends in 6 with either sign.
  // A divisor that is 0, or counts as 0, gives 0 and not Infinity.
  test.each([
    ['1', '3', '0.333333333333333333'],
    ['2', '3', '0.666666666666666666'],
    ['-2', '3', '-0.666666666666666666'],
    ['5', '0', '0'],
    ['5', 'abc', '0'],
  ])('%s by %s is %s', (dividend, divisor, quotient) => {
    expect(toMoney(div(dividend, divisor))).toBe(quotient)
  })

  test('unreadable text is no amount to pay', () => {
    expect([isZero('abc'), isPositive('abc'), isPositive('0.0000001'), isPositive(-1), lte('1,50', '1.5')]).toEqual([true, false, true, false, true])
  })

  test('the settings of the library that other packages share stay as they were', () => {
    // The shared constructor divides with the library's defaults, 20 places and rounding half up,
    // hence the 7 at the end.
    expect(new BigNumber(2).div(3).toFixed()).toBe('0.66666666666666666667')
  })

  test('the type itself finds the larger of two, rounds as asked, and never writes an exponent', () => {
    expect(Decimal.max(money('-1'), 0).toFixed()).toBe('0')
    expect(money('0.125').decimalPlaces(2, Decimal.ROUND_HALF_UP).toFixed()).toBe('0.13')
    expect(String(money('1e-30').shiftedBy(-9))).toBe(`0.${'0'.repeat(38)}1`)
  })
})

test.each([
  ['1.239', 2, '1.23'],
  ['-1.239', 2, '-1.23'],
  ['1.5', 3, '1.500'],
  ['1.5', undefined, '1.5'],
  ['100', 0, '100'],
  ['0.0000001', undefined, '0.0000001'],
  ['-0.001', 2, '-0.00'],
  ['-0', undefined, '0'],
])('%s with %s places is written %s', (value, places, text) => {
  expect(toMoney(money(value), places)).toBe(text)
})

// Marks after the first one vanish: "1.2.3" becomes 1.23 here, although `parseAmount` refuses it.
test.each([
  ['1,5', 2, '1.5'],
  ['.', 2, '0.'],
  ['.5', 2, '0.5'],
  ['12.', 2, '12.'],
  ['00012.345', 2, '12.34'],
  ['1.2.3', 2, '1.23'],
  ['000', 2, '0'],
  ['-5', 2, '5'],
  ['1\u00a0000,50', 2, '1000.50'],
  ['abc', 2, ''],
  ['', 2, ''],
  ['12.5', 0, '12'],
  ['12.', 0, '12'],
  ['0.123456789', 8, '0.12345678'],
])('typing %j with %i decimals gives %j', (typed, decimals, raw) => {
  expect(sanitizeAmountInput(typed, decimals)).toBe(raw)
})

// An empty price falls through to the table, but the text "0" is truthy and stands. "constructor"
// would find an inherited member in a plain object, not in a Map.
test.each([
  [{ usdPrice: '3000.5', cryptoIcon: 'eth' }, '3000.5'],
  [{ usdPrice: '0', cryptoIcon: 'eth' }, '0'],
  [{ usdPrice: '', cryptoIcon: 'btc' }, '64000'],
  [{ cryptoIcon: 'doge' }, '1'],
  [{ cryptoIcon: 'constructor' }, '1'],
  [{}, '1'],
])('the price of %j is %s', (asset, price) => {
  expect(getCryptoUsdRate(asset)).toBe(price)
})
