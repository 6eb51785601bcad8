/*
 * Checks which words a person reads when a request or a payment fails. Errors of many kinds go
 * through `resolveDynamicErrorMessage`, and then through `explainPaymentError` with `inWords`,
 * which answers some of the same errors differently. The tables replace the translator by one that
 * returns the key, so they test the choice of text; the last test uses the real translations in
 * both languages. The gate that reads missing endorsements out of a 403 is checked on its own as
 * well.
 */
import { expect, test } from 'vitest'
import { ApiError } from '@/api'
import { resolveFiatEndorsementGate } from '@/api/fiat-gates'
import { i18n, translate as t } from '@/i18n'
import { DYNAMIC_ERROR_CODES, DynamicRequestError } from '@/wallet/dynamic-error'
import { explainPaymentError, inWords, resolveDynamicErrorMessage } from './error-message'
import { SolRentPrecheckError, TransferFailedError } from './transfer-failure'

/**
 * Appends the amount to the key, so an expected text such as "dynamic.errors.solRentNotMet 0.001"
 * proves both the choice and the number handed over.
 */
const keyOf = (error: unknown) => resolveDynamicErrorMessage(error, (key, { amount } = {}) => (amount === undefined ? key : `${key} ${amount}`))
/**
 * The body's message is also the error's message unless a third argument says otherwise; without
 * either it is "Reason". No path is given, which matters for a 403 or a 502: the payment table
 * below shows that the path can change their meaning.
 */
const refused = (status: number, body: { message?: string; [name: string]: unknown } | null, message = body?.message ?? 'Reason') => new ApiError(status, message, body)

// Some rows differ in one detail only. An `endorsements` list in the body is believed even when
// empty, so the name in the message beside it is ignored. The two rent errors bring their own
// amount, "0.001", while a refusal from the chain brings none and gets 0.00089088.
test.each([
  ['an endorsement is missing', refused(403, { endorsements: [{ code: 'sepa', approved: false }] }), 'fiat.errors.endorsementRequired'],
  ['any other 403', refused(403, { message: 'No.' }), 'fiat.errors.kycRequired'],
  ['an empty list of endorsements rules out the one in the message', refused(403, { endorsements: [], message: 'see endorsements/sepa' }), 'fiat.errors.kycRequired'],
  ['terms', refused(400, { dueCode: 'err_tos_not_accepted' }), 'fiat.errors.tosRequired'],
  ['corridor', refused(400, { dueCode: 'err_channel_not_found' }), 'fiat.errors.settlementUnavailable'],
  ['an unlisted code', refused(400, { dueCode: 'err_new', message: 'In the server’s words.' }), 'In the server’s words.'],
  ['a provider that is not ready', refused(502, { message: 'Bad gateway' }), 'fiat.errors.retryLater'],
  ['SOL that would be too little to keep', new SolRentPrecheckError('leavesDust', '0.001'), 'dynamic.errors.solRentNotMet 0.001'],
  ['a balance that is too little itself', new SolRentPrecheckError('dustBalance', '0.001'), 'dynamic.errors.solBalanceBelowRent 0.001'],
  ['rent, told by the chain', refused(422, { message: 'x InsufficientFundsForRent y' }), 'dynamic.errors.solRentNotMet 0.00089088'],
  ['an old blockhash', refused(422, { message: 'Blockhash not found' }), 'dynamic.errors.transferExpired 0.00089088'],
  ['a lost session never shows the server’s words', refused(401, { message: 'jwt malformed' }), 'dynamic.errors.unauthorized'],
  ['a refusal without words', refused(500, null, ''), 'dynamic.errors.updateUserFailed'],
  ['a broken connection', new TypeError('Network request failed'), 'dynamic.errors.networkError'],
  ['nothing at all', undefined, 'dynamic.errors.updateUserFailed'],
])('%s', (_, error, text) => {
  expect(keyOf(error)).toBe(text)
})

// The refusal without words and the lost session end as "unknown" here, where the table above
// gives them texts about an update or the session. A 403 speaks of identity checks only when its
// path is a fiat one. The server's own words are kept for a `TransferFailedError`, but not when
// they merely name the status.
test.each([
  ['one that nobody knows', new Error('withdraw_failed'), 'dynamic.errors.unknown'],
  ['a refusal without words', refused(500, null, ''), 'dynamic.errors.unknown'],
  ['a refusal that only names its status', refused(500, null, 'Internal Server Error'), 'dynamic.errors.unknown'],
  ['the same in its body', refused(500, { message: 'Internal server error' }), 'dynamic.errors.unknown'],
  ['a page in place of an answer', refused(200, null, '200 OK'), 'dynamic.errors.unknown'],
  ['a broken connection', new TypeError('Network request failed'), 'dynamic.errors.networkError'],
  ['a lost session, for somebody who reads it', refused(401, { message: 'jwt malformed' }), 'dynamic.errors.unknown'],
  ['a 403 that is not the bank side’s', new ApiError(403, 'Forbidden', null, '/api/v1/transfers/submit'), 'dynamic.errors.unknown'],
  ['a 403 that is', new ApiError(403, 'Forbidden', null, '/api/v1/fiat/withdraw/submit'), 'fiat.errors.kycRequired'],
  ['a 502 that is not', new ApiError(502, 'Bad Gateway', null, '/api/v1/transfers/submit'), 'dynamic.errors.unknown'],
  ['an earlier payment that got through', new Error('transfer_already_submitted'), 'dynamic.errors.transferAlreadySubmitted'],
  ['one that has sent nothing, since another page has begun anew', new Error('transfer_begun_anew'), 'dynamic.errors.unknown'],
  ['the backend’s reason', new TransferFailedError('Not today.'), 'Not today.'],
])('a payment’s failure is about the payment: %s', (_, error, text) => expect(inWords(explainPaymentError(error), (key) => key)).toBe(text))

test('an endorsement can be named by the message alone', () => {
  // Without a list in the body, the code is read from the path inside the message. Nothing else is
  // known then, so the other fields are null and the endorsement counts as not approved.
  expect(resolveFiatEndorsementGate(refused(403, { message: 'First /kyc/endorsements/us-bank_1/hosted' }))).toEqual([
    { code: 'us-bank_1', status: null, submissionId: null, approved: false },
  ])
  // Entries that are null or whose code is no text are dropped. Only a real `true` approves: "yes"
  // becomes `false`.
  expect(resolveFiatEndorsementGate(refused(403, { endorsements: [null, { code: 7 }, { code: 'a', approved: 'yes', status: 'in_review' }] }))).toEqual([
    { code: 'a', status: 'in_review', submissionId: null, approved: false },
  ])
})

test.each(['en', 'el'])('every error has a text of its own language (%s)', async (language) => {
  // The language belongs to the shared `i18n` object, so the change has to be finished before the
  // first text is asked for.
  await i18n.changeLanguage(language)
  // The message is empty so that a code without a text of its own cannot pass by showing the
  // server's words.
  const codes = DYNAMIC_ERROR_CODES.map((code) => resolveDynamicErrorMessage(new DynamicRequestError({ code, operation: 'x', message: '' }), t))
  // These texts are asked for by key, with an amount for those that name one.
  const others = (['solRentNotMet', 'solBalanceBelowRent', 'transferExpired', 'transferAlreadySubmitted'] as const).map((name) =>
    t(`dynamic.errors.${name}`, { amount: '1' }),
  )
  for (const text of [...codes, ...others]) {
    // A missing translation would show as its own key, which contains "dynamic.", or as an empty
    // text.
    expect(text).not.toMatch(/dynamic\.|^$/)
    // One lower-case Greek letter is enough to tell the languages apart. A Greek text that fell
    // back to English has none, and fails here.
    expect(/[α-ω]/.test(text)).toBe(language === 'el')
  }
})
