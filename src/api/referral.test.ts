/*
 * Checks how referral amounts become text with two decimals, and what can be read from a refused
 * call. All of it runs on plain values, without a backend.
 */
import { expect, test } from 'vitest'
import { ApiError } from './client/api-error'
import { referralBaseUnitsToMoney, referralMinorToMoney } from './referral-amounts'
import { isBlocked, isReferralUnavailable, readBlockers, readReferralCodeRejection, readReferralErrorCode, readRejection, readRetryAfterSeconds } from './referral-errors'

// 999999 is 0.999999 of a unit and must be cut to 0.99; rounding would promise 1.00.
test.each([
  [1234567, '1.23'],
  ['999999', '0.99'],
  [-1500000, '-1.50'],
  [undefined, '0.00'],
])('%s minor units are %s', (minor, shown) => {
  expect(referralMinorToMoney(minor)).toBe(shown)
})

// "5" is padded to "0000005" and cut to "0.00". The 23 digits are more than a number holds exactly
// and come through because they are only sliced as text. A sign or an exponent is not all digits,
// so it gives "0.00".
test.each([
  ['123456789', '123.45'],
  ['1000000', '1.00'],
  ['5', '0.00'],
  ['-1000000', '0.00'],
  ['1e9', '0.00'],
  ['90071992547409939999999', '90071992547409939.99'],
  [undefined, '0.00'],
])('%s base units are %s', (units, shown) => {
  expect(referralBaseUnitsToMoney(units)).toBe(shown)
})

test('a refusal tells its reasons, and a text none', () => {
  const read = (body: unknown) => {
    const error = new ApiError(409, '', body)
    return [
      readReferralErrorCode(error),
      readRejection(error),
      readReferralCodeRejection(error),
      readBlockers(error),
      readRetryAfterSeconds(error),
      isReferralUnavailable(error),
      isBlocked(error, 'x'),
    ]
  }
  expect(read({ code: 'referral_unavailable', rejection: 'unknown_code', blockers: ['x'], retryAfterSeconds: 0 })).toEqual([
    'referral_unavailable',
    'unknown_code',
    'unknown_code',
    ['x'],
    0,
    true,
    true,
  ])
  // An unknown rejection is still readable as text, but is no known code rejection.
  expect(read({ rejection: 'moon' })).toEqual([null, 'moon', null, [], null, false, false])
  expect(read('referral_unavailable')).toEqual([null, null, null, [], null, false, false])
})
