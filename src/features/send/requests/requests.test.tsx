// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TokenOption } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import type { BankAccountRecipient } from '@/features/recipients'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'
import { buildCardSwapQuoteDto, buildCardWithdrawSwapDto, buildWithdrawQuoteDto, collateralOnHold, toAmountCents, useWithdrawQuote, withdrawableCollateral } from '.'

// Vitest lifts this call above the imports, so the fake backend is imported inside the factory.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const empty = { kind: 'bankAccount', iban: '', accountNumber: '', achRoutingNumber: '', sortCode: '', bicSwift: '' } as BankAccountRecipient

/**
 * The symbol is EUR while the requests below name EURC: the code looks up the transfer token of
 * the currency first.
 */
const euros = { id: 'eurc', kind: 'fiat', symbol: 'EUR', decimals: 6 } as TokenOption
const sol = { id: 'sol', kind: 'crypto', symbol: 'SOL', decimals: 9, usdPrice: '150' } as TokenOption

test('a price is asked for only where something can be paid out', () => {
  const saved = { ...empty, contactId: 'c1' }
  // The amount is normalised on the way, from "5.0" to "5".
  expect(buildWithdrawQuoteDto(saved, euros, '5.0', 'fiat')).toEqual({ amount: '5', token: 'EURC', contactId: 'c1' })
  // One reason each: 0.0000001 is cut to zero at six decimals, SOL is neither USDC nor EURC, and
  // the last recipient yields no destination.
  expect([
    buildWithdrawQuoteDto(saved, euros, '0.0000001', 'fiat'),
    buildWithdrawQuoteDto(saved, sol, '1', 'crypto'),
    buildWithdrawQuoteDto(empty, euros, '5', 'fiat'),
  ]).toEqual([undefined, undefined, undefined])
})

test('exchanges for the card are cut to what the token allows, those of its money to cents', () => {
  // Cut, not rounded: rounding 12.3456789 to six decimals would give 12.345679, more than was
  // typed.
  expect(buildCardSwapQuoteDto(euros, '12.3456789', 'fiat')).toEqual({
    fromToken: 'EURC',
    toToken: 'USDC',
    amount: '12.345678',
    purpose: 'card_funding',
    deliverToCard: true,
  })
  // USDC is what the card takes, so no exchange is needed.
  expect(buildCardSwapQuoteDto({ ...euros, id: 'usdc' }, '5', 'fiat')).toBeUndefined()
  // Cut to cents as well; rounding would give 12.35.
  expect(buildCardWithdrawSwapDto('12.3456789', 'sol')).toEqual({ fromToken: 'USDC', toToken: 'SOL', amount: '12.34', purpose: 'exchange' })
  expect([buildCardWithdrawSwapDto('5', 'usdc'), buildCardWithdrawSwapDto('0.009', 'SOL')]).toEqual([undefined, undefined])
  // 0.019 is cut to 0.01, which is 1 cent. 4.35 times 100 is slightly less than 435 in floating
  // point, so this also guards the decimal arithmetic.
  expect([toAmountCents('0.019'), toAmountCents('4.35')]).toEqual([1, 435])
  // Cutting leaves 0.00, which is below one cent.
  expect(() => toAmountCents('0.009')).toThrow('card_withdraw_amount_too_small')
})

// 3000 cents are $30, so of $50 the smaller sum, 30, is free and 20 is held. A negative power
// frees nothing, an unknown one frees all, 9000 cents are capped at the collateral, and a missing
// collateral counts as zero.
test.each([
  ['50', 3000, '30', '20'],
  ['50', -100, '0', '50'],
  ['50', undefined, '50', '0'],
  ['50', 9000, '50', '0'],
  [undefined, 3000, '0', '0'],
])('of a collateral of %s with %s cents to spend, %s can be taken and %s is on hold', (collateral, power, free, onHold) => {
  expect([withdrawableCollateral(collateral, power), collateralOnHold(collateral, power)]).toEqual([free, onHold])
})

beforeEach(() => {
  vi.useFakeTimers()
  // The client is shared by the tests, and a price left in its cache could be served without a
  // request.
  queryClient.clear()
})
afterEach(() => vi.useRealTimers())

test('a price follows the typing, once it rests, and the last one stays in sight meanwhile', async () => {
  startBackend()
  // Echoes the amount, so the result tells which request it answers.
  const quote = vi.fn(({ body }: { body: string }) => ({ payoutAmount: JSON.parse(body).amount }))
  backend.answers['POST /fiat/withdraw/quote'] = quote
  const request = (amount: string) => ({ amount, token: 'EURC', contactId: 'c1' })
  const { result, rerender } = renderHook(useWithdrawQuote, { ...inCache, initialProps: request('5') as ReturnType<typeof request> | undefined })
  await pass()
  expect(result.current.data).toEqual({ payoutAmount: '5' })

  rerender(request('6'))
  // One millisecond short of the debounce of 400. The next change starts the wait anew, so "6" is
  // never asked for, though 798 ms pass in all.
  await pass(399)
  rerender(request('67'))
  await pass(399)
  expect(quote).toHaveBeenCalledTimes(1)
  // Completes the 400 ms for "67"; the pass after it lets the answer arrive.
  await pass(1)
  await pass()
  expect(result.current).toMatchObject({ data: { payoutAmount: '67' }, isPlaceholderData: false })
  expect(quote).toHaveBeenCalledTimes(2)

  await pass(30_000)
  expect(quote).toHaveBeenCalledTimes(3)
  // Without a request the query is disabled at once, so two more intervals bring no call.
  rerender(undefined)
  await pass(60_000)
  expect(quote).toHaveBeenCalledTimes(3)
})

test('the next page asks at once for a price that the last one could not get', async () => {
  startBackend({ 'POST /fiat/withdraw/quote': new Error('lost') })
  const request = { amount: '5', token: 'EURC', contactId: 'c1' } as const
  renderHook(() => useWithdrawQuote(request), inCache)
  await pass()
  // The second hook shares the failed query, and `retryOnMount` makes it ask again as it mounts,
  // before any interval has passed.
  backend.answers['POST /fiat/withdraw/quote'] = { payoutAmount: '5' }
  const { result } = renderHook(() => useWithdrawQuote(request), inCache)
  await pass()
  expect(result.current.data).toEqual({ payoutAmount: '5' })
})

test('a price that failed is asked for again after ten seconds, and one that is there after thirty', async () => {
  startBackend({ 'POST /fiat/withdraw/quote': new Error('lost') })
  const { result } = renderHook(() => useWithdrawQuote({ amount: '5', token: 'EURC', contactId: 'c1' }), inCache)
  await pass()
  await pass(9000)
  expect(backend.asked).toHaveLength(1)
  backend.answers['POST /fiat/withdraw/quote'] = { payoutAmount: '5' }
  // Brings the wait to 10.1 seconds, just beyond the ten after which a failed price is asked for
  // again.
  await pass(1100)
  expect(result.current.data).toEqual({ payoutAmount: '5' })
  // Still within the thirty seconds of a price that arrived, so the count stays at two.
  await pass(29_000)
  expect(backend.asked).toHaveLength(2)
})
