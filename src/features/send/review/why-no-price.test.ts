/*
 * Checks which words, if any, explain a payout without a price. The cases pair a quote with an
 * error, the way a query holds them, among them an earlier price that outweighs a failed request.
 */
import { expect, test } from 'vitest'
import { ApiError, type WithdrawQuote } from '@/api'
import { translate } from '@/i18n'
import { whyNoPrice } from './why-no-price'

const price = { available: true, payoutAmount: '93.5' } as WithdrawQuote
/**
 * Message and path are the same for every refusal, so the 503 and the 403 differ by status alone;
 * the 400 brings its `dueCode` in the body.
 */
const refusedBy = (status: number, body: object | null = null) => new ApiError(status, 'No', body, '/api/v1/fiat/withdraw/quote')

test.each<[string, WithdrawQuote | undefined, Error | null, string | undefined]>([
  ['the first price is on its way', undefined, null, undefined],
  ['the bank side is down', undefined, refusedBy(503), "We can't get a price right now."],
  ['the line is down, and an earlier price is there', price, new TypeError('Network request failed'), undefined],
  ['this amount cannot be paid out', { ...price, available: false, unavailableReason: 'At least $10.' }, null, 'At least $10.'],
  ['the identity check is missing', undefined, refusedBy(403), 'Identity verification is required for bank transfers. Complete it in your profile.'],
  [
    'the terms are not accepted',
    undefined,
    refusedBy(400, { dueCode: 'err_tos_not_accepted' }),
    'Please accept the Terms of Service in your profile before using bank transfers.',
  ],
])('%s', (_, data, error, words) => expect(whyNoPrice({ data, error }, translate)).toBe(words))
