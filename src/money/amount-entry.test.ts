import { describe, expect, test } from 'vitest'
import { amountInputMaxLength, amountSeparators, clampAmountDecimals, displayAmountToRaw, formatAmountDisplay } from './amount-entry'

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
  ['1,234.5', dollars, '1234.5'],
  ['1.234,5', euros, '1234.5'],
  ['1,234.567', dollars, '1234.56'],
  ['12,', dollars, '12.'],
  ['12.', euros, '12.'],
  ['1.5', euros, '15'],
  ['1,5', dollars, '15'],
  ['1.5.', dollars, '1.5'],
  ['.', dollars, '0.'],
  ['.', euros, '0.'],
  ['1\u00a0000', euros, '1000'],
  ['', dollars, ''],
])('the text %j with the marks %j means %j', (text, marks, raw) => {
  expect(displayAmountToRaw(text, marks, 2)).toBe(raw)
})

describe('a field that shows the raw amount in the layout of the main currency', () => {
  /** Each key goes to the end of the shown text, as far as the field's greatest length allows; "<" deletes there. */
  function type(keys: string, marks: typeof dollars, decimals = 2) {
    let raw = ''
    for (const key of keys) {
      const shown = formatAmountDisplay(raw, marks)
      const longest = amountInputMaxLength(raw, shown, decimals) ?? Infinity
      const next = key === '<' ? shown.slice(0, -1) : shown + key
      if (next.length <= longest) raw = displayAmountToRaw(next, marks, decimals)
    }
    return formatAmountDisplay(raw, marks)
  }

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
