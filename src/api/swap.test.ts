/*
 * Checks what is read from a refused exchange, and which failures count as a busy service.
 */
import { expect, test } from 'vitest'
import { ApiError } from './client/api-error'
import { isSwapRateLimited, readSwapError } from './swap'

/**
 * The message stays empty because the readers go by status and body.
 */
const refusal = (status: number, body: unknown) => new ApiError(status, '', body)

test.each([
  ['a text', 'Bad gateway', { retryable: false }],
  ['nothing', null, { retryable: false }],
  ['fields of the wrong type', { reason: 5, lifiCode: '1005', retryable: 'true', retryAfterSeconds: '3', token: {} }, { retryable: false }],
  [
    'a minimum as a number',
    { reason: 'amount_below_minimum', minimumAmount: 5, token: 'USDC' },
    { reason: 'amount_below_minimum', minimumAmount: '5', token: 'USDC', retryable: false },
  ],
  ['a pause', { lifiCode: 1005, retryable: true, retryAfterSeconds: 7 }, { lifiCode: 1005, retryable: true, retryAfterSeconds: 7 }],
])('a refused exchange whose answer is %s', (_, body, info) => {
  // `toEqual` treats undefined fields as absent, so a row names only what must survive.
  expect(readSwapError(refusal(422, body))).toEqual({ status: 422, ...info })
})

// Status 503 or code 1005 is enough alone, so 400 with 1005 is busy. The reason
// "broadcast_unavailable" overrides a 503.
test.each([
  [refusal(503, null), true],
  [refusal(400, { lifiCode: 1005 }), true],
  [refusal(503, { reason: 'broadcast_unavailable' }), false],
  [refusal(429, null), false],
  [new TypeError('Failed to fetch'), false],
  [undefined, false],
])('%s %j: the exchange is busy: %s', (error, isBusy) => {
  expect(isSwapRateLimited(error)).toBe(isBusy)
})
