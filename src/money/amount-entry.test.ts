/*
 * Checks the two directions between a raw amount, which has a point as its mark and no grouping,
 * and the text of an entry field in the dollar or the euro layout. The first tables take whole
 * texts. The helper `type` then replays keys one by one, and each key meets the freshly formatted
 * result of the key before it, so a wrong step carries on into the following ones.
 */
import { describe, expect, test } from 'vitest'
import { amountSeparators, clampAmountDecimals, displayAmountToRaw, formatAmountDisplay } from './amount-entry'

const dollars = amountSeparators('USD')
const euros = amountSeparators('EUR')

test.each([
  ['', '', ''],
  ['0', '0', '0'],
  ['100', '100', '100'],
  ['1234.5', '1,234.5', '1.234,5'],
  ['1234.', '1,234.', '1.234,'],
  ['1234567.8910', '1,234,567.8910', '1.234.567,8910'],
  ['0.05', '0.05', '0,05'],
])('the raw amount %j shows as %j, or as %j in euros', (raw, inDollars, inEuros) => {
  expect([formatAmountDisplay(raw, dollars), formatAmountDisplay(raw, euros)]).toEqual([inDollars, inEuros])
})

test.each([
  ['12.50', '12.50', '12.50'],
  ['€12.50', '12.50', '12.50'],
  ['12,50 €', '12.50', '12.50'],
  ['1,234.567', '1234.56', '1234.56'],
  ['1.234,5', '1234.5', '1234.5'],
  ['1.234.567', '1234567', '1234567'],
  ['1.250', '1.25', '1250'],
  ['1,250', '1250', '1.25'],
  ['0.125', '0.12', '0.12'],
  ['0,125', '0.12', '0.12'],
  ['1250', '1250', '1250'],
  ['1\u00a0000', '1000', '1000'],
  ['', '', ''],
])('%j, pasted, means %j in dollars and %j in euros', (text, inDollars, inEuros) => {
  // With "7" as the text before, a row that holds a mark counts as pasted, because more than one
  // character was added. One mark with three digits behind it is read by the layout: "1.250" is
  // 1.25 in dollars but 1250 in euros. The zero in front makes "0.125" a decimal in both.
  expect([dollars, euros].map((marks) => displayAmountToRaw(text, marks, 2, '7'))).toEqual([inDollars, inEuros])
})

describe('a field that shows the raw amount in the layout of the main currency', () => {
  /** Each key goes to the end of the shown text, or before as many characters as `from` says; "<" deletes there. */
  function type(keys: string, marks: typeof dollars, decimals = 2, start = '', from = 0) {
    let raw = start
    for (const key of keys) {
      const shown = formatAmountDisplay(raw, marks)
      // Counting from the end keeps the place while group marks come and go in front of it: with
      // `from` 3, "<<35" leads from 1,234.50 over 123.50, 12.50 and 123.50 to 1,235.50.
      const at = shown.length - from
      raw = displayAmountToRaw(key === '<' ? shown.slice(0, at - 1) + shown.slice(at) : shown.slice(0, at) + key + shown.slice(at), marks, decimals, raw)
    }
    return formatAmountDisplay(raw, marks)
  }

  // A 7 among the full decimals of 20.50 would make 20.570, so the old amount stays. After "<" has
  // left 20.0 there is room, and the same key gives 20.70.
  test.each([
    ['<<35', '20.50', 3, '35.50'],
    ['<<35', '1234.50', 3, '1,235.50'],
    ['7', '20.50', 1, '20.50'],
    ['<7', '20.50', 1, '20.70'],
  ])('the keys %s correct %s, %i places before its end, to %s', (keys, start, from, shown) => {
    expect(type(keys, dollars, 2, start, from)).toBe(shown)
  })

  test.each([
    ['1234567.89', dollars, '1,234,567.89'],
    ['1234567,89', euros, '1.234.567,89'],
    ['1234,89', dollars, '1,234.89'],
    ['1234.89', euros, '1.234,89'],
    ['12.3456', dollars, '12.34'],
    ['12.34<5', dollars, '12.35'],
    ['1234<', euros, '123'],
    [',5', euros, '0,5'],
    ['0012', dollars, '12'],
  ])('the keys %s with the marks %j leave %s', (keys, marks, shown) => {
    expect(type(keys, marks)).toBe(shown)
  })

  test('without decimals the mark is a dead key', () => {
    expect(type('12.5', dollars, 0)).toBe('125')
  })
})

test.each([
  ['12.345', 2, '12.34'],
  ['12.345', 0, '12'],
  ['12.', 2, '12.'],
  ['12.', 0, '12'],
  ['12', 2, '12'],
])('%s cut to %i decimals is %s', (raw, decimals, cut) => {
  expect(clampAmountDecimals(raw, decimals)).toBe(cut)
})
