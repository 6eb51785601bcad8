/*
 * Pins down how thrown values of many shapes become a `DynamicRequestError`: which code and
 * message they get, and what of them may reach the log. The table feeds records, errors, a bare
 * string and undefined straight into the conversion. The later tests go through `callDynamic`,
 * where conversion and logging meet, and through the small readers of an error's code.
 */
import { expect, test, vi } from 'vitest'
import { logWarning } from '@/platform/log'
import { callDynamic } from './call-dynamic'
import { DynamicRequestError, getDynamicErrorCode, isRateLimitError, resolveDynamicErrorKey, toDynamicRequestError } from './dynamic-error'

// After the title come the thrown value, the operation, and the expected code and message. Some
// rows fit more than one rule: `{ status: 401, code: 'too_many_requests' }` is a rate limit too,
// but the status rule stands first. The last row has no prototype, so turning it into a string
// would throw.
test.each([
  ['the status comes before the code', { status: 401, code: 'too_many_requests' }, 'verifyEmailOtp', 'unauthorized', 'Unauthorized'],
  ['a bare 429', { status: 429 }, 'updateUser', 'rateLimited', 'Too many requests'],
  ['429 somewhere in the text', { message: 'got 429 today' }, 'logout', 'rateLimited', 'got 429 today'],
  ['the words of a rate limit in lower case are none', { message: 'too many requests' }, 'logout', 'logoutFailed', 'too many requests'],
  ['a wrong code', { code: 'wrong_email_verification_token' }, 'verifyEmailOtp', 'invalidOtp', 'Dynamic request failed'],
  ['a wrong code told to another operation', { code: 'invalid_sms_verification' }, 'sendSmsOtp', 'verifyOtpFailed', 'Dynamic request failed'],
  ['a country that does not fit', { code: 'invalid_sms_verification', message: 'Bad ISO code' }, 'verifySmsOtp', 'invalidPhone', 'Bad ISO code'],
  ['a code one level down', { error: { code: 'custom_field_not_unique', message: 'taken' } }, 'updateUser', 'tagTaken', 'taken'],
  ['no passkey', new Error('NoCredentials here'), 'signInWithPasskey', 'passkeyNotFound', 'NoCredentials here'],
  ['a passkey prompt closed', new Error('The user Cancelled it'), 'registerPasskey', 'passkeyCancelled', 'The user Cancelled it'],
  ['a provider’s page closed', 'dismiss', 'connectSocial', 'socialAuthCancelled', 'dismiss'],
  ['a longer text about a cancelled page', new Error('It was cancelled'), 'connectSocial', 'socialAuthFailed', 'It was cancelled'],
  ['a timeout of anything', new Error('Timeout!'), 'sponsorTransaction', 'networkError', 'Timeout!'],
  ['missing funds while signing', new Error('Insufficient lamports'), 'signTransferTransaction', 'insufficientFunds', 'Insufficient lamports'],
  ['an unknown operation', new Error('odd'), 'sponsorTransaction', 'unknown', 'odd'],
  ['nothing at all', undefined, 'refreshUser', 'refreshUserFailed', 'undefined'],
  ['an empty record', Object.create(null), 'refreshUser', 'refreshUserFailed', 'Dynamic request failed'],
])('%s', (_, thrown, operation, code, message) => {
  const error = toDynamicRequestError(thrown, operation)
  expect(error).toMatchObject({ name: 'DynamicRequestError', code, message, operation, cause: thrown })
})

test('a step’s own error keeps its code through the call around it', async () => {
  const own = new DynamicRequestError({ code: 'walletNotFound', operation: 'inner', message: 'none' })
  // `toBe` asks for the same object: a second conversion would put 'signTransferTransaction' over
  // 'inner' and lose the code.
  await expect(callDynamic('signTransferTransaction', () => Promise.reject(own))).rejects.toBe(own)
  expect(isRateLimitError(own)).toBe(false)
  // No rule fits this text, so the code is the default of 'updateUser', the operation that this
  // reader assumes.
  expect(getDynamicErrorCode(new Error('withdraw_failed'))).toBe('updateUserFailed')
  expect(resolveDynamicErrorKey(own)).toBe('dynamic.errors.walletNotFound')
})

test('a failed call is logged with the code of the error, without its secrets and what the answer knows of people', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const failure = Object.assign(new Error('refused Bearer abc.def'), { code: 'invalid_email', password: 'hunter2', email: 'hana@ulvera.example' })
  const error: unknown = await callDynamic('updateUser', () => Promise.reject(failure)).catch((thrown: unknown) => thrown)
  expect(error).toMatchObject({ code: 'invalidEmail' })
  logWarning('[area] failed', error)
  const line = JSON.stringify(warn.mock.calls)
  // In the line that `callDynamic` writes, `code` stands before `apiCode`, which gives the order
  // in the pattern.
  expect(line).toMatch(/invalidEmail.*invalid_email/)
  // Only the values are forbidden. The names `password` and `email` may appear, since
  // `callDynamic` logs the keys of the failure.
  expect(line).not.toMatch(/abc\.def|hunter2|hana/)
})
