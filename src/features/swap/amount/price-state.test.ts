// @vitest-environment jsdom
import { expect, test } from 'vitest'
import { supportedTokenToOption, type SwapQuote } from '@/api'
import { priceState, wantedPrice } from './price-state'

const held = (symbol: string, balance: string) => ({ ...supportedTokenToOption({ symbol, name: symbol, decimals: 9 }), balance })
const [dollars, sol, silver] = [held('USDC', '100'), held('SOL', '2'), held('SILVER', '5')]
const request = wantedPrice({ from: dollars, to: sol }, '100')

test.each([
  ['as much as there is', dollars, sol, '100', '100'],
  ['more than there is', dollars, sol, '100.01', undefined],
  ['nothing yet', dollars, sol, '0.', undefined],
  ['silver, which is not traded yet', silver, sol, '1', undefined],
  ['for silver', sol, silver, '1', undefined],
])('a price is asked for %s', (_, from, to, typed, asked) => {
  expect(wantedPrice({ from, to }, typed)?.amount).toBe(asked)
})

const price = (sufficient = true): SwapQuote => ({
  fromAmount: '100',
  toAmount: '0.5',
  toAmountMin: '0.49',
  fees: { totalToken: '0.3' },
  network: { sufficient, requiredSol: '0.01', availableSol: '0' },
})
const quote = { data: price(), dataUpdatedAt: 1, error: null, isPlaceholderData: false }
const failed = { error: new Error('swap_failed') }

test.each([
  ['a price is there', request, {}, 'ready'],
  ['its refresh has failed', request, failed, 'ready'],
  ['the first price is on its way', request, { data: undefined }, 'waiting'],
  ['only the price of an earlier amount is there', request, { isPlaceholderData: true }, 'waiting'],
  ['there is no price, and it is known why', request, { data: undefined, ...failed }, 'none'],
  ['the network costs more SOL than there is', request, { data: price(false) }, 'none'],
  ['so it did for an earlier amount', request, { data: price(false), isPlaceholderData: true }, 'none'],
  ['nothing is asked for', null, {}, 'none'],
] as const)('%s', (_, asked, changes, state) => {
  expect(priceState(asked, { ...quote, ...changes })).toBe(state)
})
