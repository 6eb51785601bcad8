import { expect, test } from 'vitest'
import { ApiError } from '@/api'
import type { TranslateFn } from '@/i18n'
import { resolvePriceErrorMessage, resolveSwapErrorMessage } from './swap-error-message'

const t: TranslateFn = (key, { minimum } = {}) => (minimum === undefined ? key : `${key} ${minimum}`)
const refused = (status: number, body: object = {}) => new ApiError(status, 'In the server’s words.', body)
const tooSmall = (minimumAmount: unknown, token?: string) => refused(422, { reason: 'amount_below_minimum', minimumAmount, token })

test.each<[string, unknown, string, boolean]>([
  ['an order that failed', new Error('swap_failed'), 'swap.errors.failed', true],
  ['a fee that nobody wants to pay', new Error('swap_user_pays_gas_declined'), 'swap.errors.userPaysGasDeclined', true],
  ['an order that expired', new Error('swap_expired'), 'swap.errors.quoteExpired', true],
  ['an old price, whatever the status', refused(503, { reason: 'quote_expired' }), 'swap.errors.quoteExpired', true],
  ['an old price, told in a message alone', refused(422), 'In the server’s words.', false],
  ['a locked wallet', new Error('swap_wallet_locked'), 'dynamic.errors.unknown', true],
  ['a broken connection', new TypeError('Network request failed'), 'dynamic.errors.networkError', true],
  ['a network that is down is not busy', refused(503, { reason: 'broadcast_unavailable' }), 'swap.errors.broadcastUnavailable', true],
  ['a busy exchange comes before its reason', refused(422, { lifiCode: 1005, reason: 'insufficient_balance' }), 'swap.errors.rateLimited', true],
  ['an exchange that asks for a pause', refused(503, { retryAfterSeconds: 5 }), 'swap.errors.rateLimited', true],
  ['a service that is down has not counted anybody’s requests', refused(503), 'dynamic.errors.serviceUnreachable', true],
  ['too little money', refused(422, { reason: 'insufficient_balance' }), 'swap.insufficientBalance', false],
  ['a pair without a route', refused(422, { lifiCode: 1002 }), 'swap.errors.noRoute', false],
  ['a minimum in dollars', tooSmall('12.341', 'USDC'), 'swap.errors.amountBelowMinimum $12.35', false],
  ['a small minimum in tokens', tooSmall(0.123456, 'SOL'), 'swap.errors.amountBelowMinimum 0.1235 SOL', false],
  ['a large one', tooSmall('2.001', 'SOL'), 'swap.errors.amountBelowMinimum 2.01 SOL', false],
  ['a minimum of nothing', tooSmall('0', 'USDC'), 'swap.errors.amountTooSmall', false],
  ['a minimum of nobody knows what', tooSmall('5'), 'swap.errors.amountTooSmall', false],
  ['a refusal that may be tried again', refused(422, { reason: 'new', retryable: true }), 'In the server’s words.', true],
  ['a refusal that may not', refused(422, { reason: 'new' }), 'In the server’s words.', false],
  ['a fault after which nobody knows', refused(500), 'In the server’s words.', true],
])('%s', (_, error, message, retryable) => {
  expect(resolveSwapErrorMessage(error, t)).toEqual({ message, retryable })
})

test('a price that is missing for no known reason is no failed press', () => {
  expect([new Error('lost'), refused(500)].map((error) => resolvePriceErrorMessage(error, t))).toEqual(['fiat.errors.noPrice', 'In the server’s words.'])
})
