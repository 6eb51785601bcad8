import { describe, expect, test } from 'vitest'
import {
  formatBalanceParts,
  formatCurrencyValue,
  formatFiatAmount,
  formatMoneyAmount,
  formatMoneyHoldingPrimary,
  formatMoneyPercent,
  formatSendAmountHint,
  formatSignedTokenAmount,
  formatTokenAmount,
  formatTokenBalance,
  tightenCurrencySymbol,
} from './formatting'

// Decimals double until a digit shows: 0.0001 KWD goes from 3 to 6 places and reads 0.000100, and
// 0.5 JPY goes from 0 to 2. The cut comes before the test for a whole number, so 1.005 reads $1.
// Three capital letters make a code a currency, SOL included; "USDC" and "usd" are laid out as
// tokens.
test.each([
  ['1234.5', 'USD', '$1,234.50', '1.234,50\u00a0$'],
  ['1234.5', 'EUR', '€1,234.50', '1.234,50\u00a0€'],
  ['1234', 'USD', '$1,234', '1.234\u00a0$'],
  ['999', 'USD', '$999', '999\u00a0$'],
  ['1.005', 'USD', '$1', '1\u00a0$'],
  ['1.999', 'USD', '$1.99', '1,99\u00a0$'],
  ['0.000123', 'EUR', '€0.0001', '0,0001\u00a0€'],
  ['0.00000001', 'USD', '$0.00000001', '0,00000001\u00a0$'],
  ['0.000000001', 'USD', '$0', '0\u00a0$'],
  ['-0.000000001', 'USD', '$0', '0\u00a0$'],
  ['-12.5', 'EUR', '€-12.50', '-12,50\u00a0€'],
  ['-1234567.891', 'USD', '$-1,234,567.89', '-1.234.567,89\u00a0$'],
  ['12345678901234567890.12', 'USD', '$12,345,678,901,234,567,890.12', '12.345.678.901.234.567.890,12\u00a0$'],
  ['1234.5', 'CHF', 'CHF1,234.50', '1.234,50\u00a0CHF'],
  ['1234.5', 'JPY', 'JPY1,234', '1.234\u00a0JPY'],
  ['0.5', 'JPY', 'JPY0.50', '0,50\u00a0JPY'],
  ['0.0001', 'KWD', 'KWD0.000100', '0,000100\u00a0KWD'],
  ['1234.5', 'COP', 'COP1,234.50', '1.234,50\u00a0COP'],
  ['0.000123', 'SOL', 'SOL0.0001', '0,0001\u00a0SOL'],
  ['1234.5', 'USDC', '1,234.5 USDC', '1.234,5 USDC'],
  ['1234.5', 'usd', '1,234.5 usd', '1.234,5 usd'],
  ['5', '', '5 ', '5 '],
  ['abc', 'USD', '$0', '0\u00a0$'],
])('%s %s reads %j with dollars and %j with euros as the main currency', (amount, code, dollars, euros) => {
  expect([formatMoneyAmount(amount, code, 'USD'), formatMoneyAmount(amount, code, 'EUR')]).toEqual([dollars, euros])
})

// Below 1 the number of places follows the first significant digit: 0.00012345678 has the exponent
// -4, and 3 + 4 = 7 places leave 0.0001234. The last tiny amounts would need 13 places but get 9,
// which leaves 0 without a sign.
test.each([
  ['1234.5678', '1,234.56'],
  ['1234567.891', '1,234,567.89'],
  ['1', '1'],
  ['0.999999', '0.9999'],
  ['0.5', '0.5'],
  ['0.123456', '0.1234'],
  ['0.000123', '0.000123'],
  ['0.00012345678', '0.0001234'],
  ['0.0000000001', '0'],
  ['-0.0000000001', '0'],
  ['-0.5', '-0.5'],
  ['0', '0'],
])('a balance of %s tokens reads %s', (amount, text) => {
  expect(formatTokenBalance(amount, 'USD')).toBe(text)
})

// An explicit `positive` overrules the stored sign, and zero counts as incoming. Tokens show a
// minus but no plus.
describe('movements carry their direction in front', () => {
  test.each([
    ['-12.5', 'USD', {}, '-$12.50'],
    ['12.5', 'USD', {}, '+$12.50'],
    ['12', 'USD', {}, '+$12'],
    ['0', 'USD', {}, '+$0'],
    ['-12.5', 'USD', { signed: false }, '$12.50'],
    ['12.5', 'USD', { positive: false }, '-$12.50'],
  ])('%s %s %j: %s', (amount, code, options, text) => {
    expect(formatFiatAmount(amount, code, options, 'USD')).toBe(text)
  })

  test.each([
    ['-1.5', {}, '-1.5 SOL'],
    ['1.5', {}, '1.5 SOL'],
    ['1.5', { positive: false }, '-1.5 SOL'],
    ['-1.5', { signed: false }, '1.5 SOL'],
  ])('%s SOL %j: %s', (amount, options, text) => {
    expect(formatSignedTokenAmount(amount, 'SOL', options, 'USD')).toBe(text)
  })

  test('in euros the sign stands before the digits', () => {
    expect(formatFiatAmount('12.5', 'EUR', {}, 'EUR')).toBe('+12,50\u00a0€')
  })
})

// The decimals are fixed here, so 0.009 reads 0.00 and is not widened as in `formatMoneyAmount`.
// The mark belongs to `cents`, which is empty for a currency without decimals.
test.each([
  ['1234.5', 'USD', 'USD', ['$', '1,234', '.50', '']],
  ['1234.5', 'EUR', 'EUR', ['', '1.234', ',50', '\u00a0€']],
  ['0.009', 'USD', 'USD', ['$', '0', '.00', '']],
  ['-0.009', 'USD', 'USD', ['$', '0', '.00', '']],
  ['-5', 'USD', 'USD', ['$', '-5', '.00', '']],
  ['1234.5', 'JPY', 'USD', ['JPY', '1,234', '', '']],
  ['abc', 'USD', 'USD', ['$', '0', '.00', '']],
] as const)('a balance of %s %s falls into its parts for a person with %s', (amount, code, main, [prefix, whole, cents, suffix]) => {
  expect(formatBalanceParts(amount, code, main)).toEqual({ prefix, whole, cents, suffix })
})

test('each text has its own kind of space and its own decimals', () => {
  expect([
    formatSendAmountHint('1234.99', undefined, 'USD'),
    formatSendAmountHint('50', 'EUR', 'EUR'),
    formatTokenAmount('1234.5', 'SOL', 'EUR'),
    formatMoneyHoldingPrimary('1.5', 'USD', 'USDC', true, 'USD'),
    formatMoneyHoldingPrimary('1.5', 'USD', 'USDC', false, 'USD'),
    formatCurrencyValue('1.23456', 'USD', { minimumFractionDigits: 2, maximumFractionDigits: 4 }, 'USD'),
    formatCurrencyValue('-0.4', 'USD', { minimumFractionDigits: 0, maximumFractionDigits: 0 }, 'USD'),
  ]).toEqual(['$1,234', '50\u00a0€', '1.234,5 SOL', '1.5 USDC', '$1.50', '$1.2345', '$0'])
})

// `Math.round` takes halves upward, so 12.5 gives 13 but -2.5 gives -2. It turns -0.4 into -0,
// whose sign `toMoney` drops.
test.each([
  [12.4, '12%'],
  [12.5, '13%'],
  [-2.5, '-2%'],
  [-0.4, '0%'],
  [1234, '1234%'],
  [NaN, '0%'],
])('%s percent reads %s', (percent, text) => {
  expect(formatMoneyPercent(percent)).toBe(text)
})

// The space goes only before a final symbol of one character that is no letter or digit. In "S$" a
// letter follows the space, so the text stays.
test.each([
  ['12,50\u00a0€', '12,50€'],
  ['12 €', '12€'],
  ['0,5\u00a0S$', '0,5\u00a0S$'],
  ['12 SOL', '12 SOL'],
  ['$12.50', '$12.50'],
])('%j is tightened to %j', (text, tight) => {
  expect(tightenCurrencySymbol(text)).toBe(tight)
})
