// @vitest-environment jsdom
import { beforeEach, expect, test } from 'vitest'
import { STATIC_TOKENS, supportedTokenToOption, type SwapQuote, type TokenOption } from '@/api'
import { formatSwapAmount, formatSwapFeeLabel, formatSwapGiveAmount, formatSwapRateLabel, swapMissingSol } from './amount-texts'
import { isSwapAmountWithinBalance, resolveDefaultFromAsset, resolveDefaultToAsset, swapAmountDecimals } from './assets'
import { buildSwapQuoteDto } from './quote'
import { useSwapSessionStore } from './session-store'

/**
 * The cast checks nothing at run time: the tests rely on STATIC_TOKENS starting with these three
 * tokens in this order.
 */
const [usdc, eurc, sol] = STATIC_TOKENS.map(supportedTokenToOption) as [TokenOption, TokenOption, TokenOption]
/**
 * The spread keeps every other field of sol, so only the asset class and the names tell gold from
 * a coin here.
 */
const gold: TokenOption = { ...sol, id: 'gold', token: 'GOLD', symbol: 'Gold', currencyCode: 'GOLD', assetClass: 'metal' }
const holding = (asset: TokenOption, balance: string) => ({ ...asset, balance })

// The rows go from the strongest claim to the weakest. In the second, the main currency is EUR and
// eurc is in the list, but only usdc has been given a balance, so usdc wins.
test.each([
  ['money in the main currency', [sol, eurc, holding(usdc, '1')], 'USD', 'usdc'],
  ['or in the other one, if only that is there', [sol, eurc, holding(usdc, '1')], 'EUR', 'usdc'],
  ['or any money', [sol, usdc], 'EUR', 'usdc'],
  ['or whatever comes first', [sol, gold], 'EUR', 'sol'],
  ['or nothing', [], 'USD', undefined],
] as const)('what is given at first: %s', (_, assets, main, id) => expect(resolveDefaultFromAsset(assets, main)?.id).toBe(id))

// Each row removes the reason that decided the one before. In the second, the last choice is also
// the given asset, so it is passed over, and gold wins although sol stands before it in the list.
test.each([
  ['what was chosen last', [usdc, sol, gold], 'sol', 'usdc', 'sol'],
  ['but not what is given', [usdc, sol, gold], 'usdc', 'usdc', 'gold'],
  ['gold', [usdc, sol, gold], null, 'usdc', 'gold'],
  ['or a coin', [usdc, eurc, sol], null, 'usdc', 'sol'],
  ['or anything else', [usdc, eurc], null, 'usdc', 'eurc'],
  ['or nothing', [usdc], null, 'usdc', undefined],
] as const)('what people get at first: %s', (_, assets, last, given, id) => expect(resolveDefaultToAsset(assets, last, given)?.id).toBe(id))

// Decimals are cut, not rounded: six places turn 1.1234567 into 1.123456, where rounding would
// give 1.123457. What is zero after the cut makes no request, and neither does the same token on
// both sides, even as a different object.
test.each([
  [usdc, sol, '1.1234567', '1.123456'],
  [sol, usdc, '1.1234567', '1.1234567'],
  [usdc, sol, '0.0000009', undefined],
  [usdc, sol, '0.000', undefined],
  [usdc, sol, '', undefined],
  [usdc, holding(usdc, '5'), '1', undefined],
])('a request never asks for more decimals than the token has, nor for nothing', (from, to, typed, amount) => {
  expect(buildSwapQuoteDto(from, to, typed)?.amount).toBe(amount)
})

// The limit is inclusive: 5 of 5 passes and 5.01 does not. Zero is refused, and so is any amount
// of an asset that was given no balance.
test('the whole balance can be exchanged, and nothing above it', () => {
  const within = ['5', '5.01', '0'].map((amount) => isSwapAmountWithinBalance(amount, holding(usdc, '5')))
  expect([...within, isSwapAmountWithinBalance('1', sol)]).toEqual([true, false, false, false])
  // usdc gives two decimals here, though a request for it may carry six.
  expect([usdc, sol].map(swapAmountDecimals)).toEqual([2, 9])
})

/**
 * The merge is shallow, so a test that passes network or fees replaces the whole object.
 */
const quote = (fields: Partial<SwapQuote> = {}): SwapQuote => ({
  ...{ fromAmount: '100', toAmount: '0.69', toAmountMin: '0.68', fees: { totalToken: '0.3' } },
  ...{ network: { sufficient: false, requiredSol: '0.002', availableSol: '0.0005' } },
  ...fields,
})
const rate = (result: SwapQuote) => formatSwapRateLabel({ from: usdc, to: sol, request: buildSwapQuoteDto(usdc, sol, '100')!, result })

test('amounts read as money or as tokens', () => {
  expect([formatSwapAmount('25.4', usdc, true), formatSwapAmount('0.17851', sol, true), formatSwapAmount('0.17851', sol)]).toEqual(['$25.40', '0.1785 SOL', '0.1785'])
  expect(formatSwapGiveAmount('1234.123456789', sol, { group: ',', decimal: '.' })).toBe('1,234.123456789 SOL')
  expect(formatSwapFeeLabel('0.3', 'USD')).toBe('0.3 USD Fee')
  // The rate is 0.69 / 100 = 0.0069. A zero on either side gives an empty label instead of a
  // division by zero or a rate of nothing.
  expect([rate(quote()), rate(quote({ toAmount: '0' })), rate(quote({ fromAmount: '0' }))]).toEqual(['1 USD = 0.0069 SOL', '', ''])
})

// The gap is 0.002 - 0.0005 = 0.0015. If the quote says insufficient although the two figures are
// equal, the gap would be 0, so the full requirement is returned. When it says sufficient, the
// figures are not looked at.
test.each([
  [{ sufficient: false, requiredSol: '0.002', availableSol: '0.0005' }, '0.0015'],
  [{ sufficient: false, requiredSol: '0.002', availableSol: '0.002' }, '0.002'],
  [{ sufficient: true, requiredSol: '0.002', availableSol: '0' }, null],
])('the SOL that is missing: %j', (network, missing) => expect(swapMissingSol(quote({ network }))).toBe(missing))

const store = () => useSwapSessionStore.getState()
// The store lives as long as the module, so one test's choices would otherwise reach the next.
beforeEach(() => store().clear())

test('a flip keeps the amount, and the next exchange begins with what was got last', () => {
  store().setFromId('usdc')
  store().setToId('sol')
  store().setGiveAmount('5')
  store().flipAssets()
  expect(store()).toMatchObject({ fromId: 'sol', toId: 'usdc', giveAmount: '5' })
  store().clear()
  // The flip made usdc the asset to get, yet lastToId is sol, the one chosen through setToId.
  expect(store()).toMatchObject({ fromId: null, toId: null, giveAmount: '', lastToId: 'sol' })
})
