/*
 * Pins down the exact request behind the api's functions, so that a changed path, parameter or
 * body shows at once. A fake backend stands in for the http module and notes each call as one text
 * of method, path and JSON body. The large table compares these texts; the tests after it look at
 * idempotency keys and at documents that must be refused.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import * as api from '.'
import { activateCard, listCardTransactions } from './cards'
import { backend, startBackend } from './client/fake-backend'

// Vitest moves this call above the imports, so the factory cannot use the imported `backend` and
// has to load the fake itself. Both get the same module, which is why calls made through the mock
// show up in `backend`.
vi.mock('./client/http', async () => (await import('./client/fake-backend')).http)

// The table expects exactly one noted call, so no test may inherit the calls of the one before.
beforeEach(() => startBackend())

/**
 * Complete but for the country, which the last test adds as an empty text under the name each
 * upload uses.
 */
const passport = { uri: '', mimeType: 'image/jpeg', filename: 'a', type: 'PASSPORT' }

// Each row holds a call and the request it must cause. Expected paths lack the `/api/v1` prefix:
// `applyReferralCode` asks for `/api/v1/users/me/referral-code` and is noted as
// `/users/me/referral-code`. Ids with a slash show the encoding, "a/b" as "a%2Fb". Empty texts
// must vanish, such as the memo of a transfer. A limit of 0 is left out for card transactions but
// sent for referral payouts.
test.each<[() => Promise<unknown>, string]>([
  [() => activateCard('a:b', '4821'), 'POST /cards/a:b/activate {"last4":"4821"}'],
  [() => api.getCardTransaction('a:b'), 'GET /cards/transactions/a:b'],
  [() => listCardTransactions({ limit: 100 }), 'GET /cards/transactions?limit=100'],
  [() => listCardTransactions({ cursor: 't9', limit: 100, cardId: 'c1' }), 'GET /cards/transactions?cardId=c1&limit=100&cursor=t9'],
  [() => listCardTransactions({ limit: 0 }), 'GET /cards/transactions'],
  [() => api.prepareCollateralWithdrawal({ token: 'USDC', amountCents: 1 }), 'POST /cards/collateral/withdraw/prepare {"token":"USDC","amountCents":1}'],
  [() => api.submitCollateralWithdrawal({ signedTransaction: 'x' }), 'POST /cards/collateral/withdraw/submit {"signedTransaction":"x"}'],

  [
    () => api.prepareTransfer({ recipientAddress: 'A', amount: '5', token: 'USDC', recipientUsername: '', memo: '' }),
    'POST /transfers/prepare {"recipientAddress":"A","amount":"5","token":"USDC"}',
  ],

  [api.startKyc, 'POST /kyc/start'],
  [api.completeKyc, 'POST /kyc/complete'],
  [api.acceptKycTos, 'POST /kyc/tos/accept'],
  [api.getKycHosted, 'GET /kyc/hosted'],
  [() => api.getDueDiligenceLink('a/b'), 'GET /kyc/due-diligence/a%2Fb/link'],
  [() => api.submitKycInfo({ ssn: '1' }), 'POST /kyc/info {"ssn":"1"}'],
  [() => api.submitKycQuestionnaire({ templateId: 't', answers: [] }), 'POST /kyc/questionnaires {"templateId":"t","answers":[]}'],
  [() => api.requestKycEndorsement('a/b'), 'POST /kyc/endorsements/a%2Fb'],
  [() => api.getKycEndorsementHosted('brl_pix'), 'GET /kyc/endorsements/brl_pix/hosted'],
  [() => api.submitKycAgreement('ds-1', 'a&b'), 'POST /kyc/agreements?submissionId=a%26b {"documentSetId":"ds-1"}'],
  [() => api.createRainApplication({ occupation: 'STUDENT' }), 'POST /kyc/rain/applications {"occupation":"STUDENT"}'],
  [() => api.getRainHosted('https://u.example/kyc/rain/done', 'en'), 'GET /kyc/rain/hosted?redirect=https%3A%2F%2Fu.example%2Fkyc%2Frain%2Fdone&lang=en'],
  [() => api.getRainTerms(), 'GET /kyc/rain/terms'],
  [() => api.getRainTerms({ color: '#FFFFFF', none: '', backgroundColor: 'transparent' }), 'GET /kyc/rain/terms?color=%23FFFFFF&backgroundColor=transparent'],

  [api.getReferralMe, 'GET /referral/me'],
  [() => api.acceptReferralTerms(3), 'POST /referral/me/terms/accept {"version":3}'],
  [() => api.updateReferralWallet('K'), 'PUT /referral/me/wallet {"address":"K"}'],
  [api.recordReferralShare, 'POST /referral/me/code/shared'],
  [api.getOnchainClaimable, 'GET /referral/me/onchain/claimable'],
  [api.requestReferralClaim, 'POST /referral/claims'],
  [() => api.submitReferralClaimSignature('a/b', 's'), 'POST /referral/claims/a%2Fb/submit {"signature":"s"}'],
  [api.requestReferralPayout, 'POST /referral/payouts {}'],
  [() => api.requestReferralPayout({ amountMinor: 0 }), 'POST /referral/payouts {"amountMinor":0}'],
  [() => api.cancelReferralPayout('p'), 'DELETE /referral/payouts/p'],
  [() => api.listReferralPayouts({ state: 'open', limit: 0 }), 'GET /referral/payouts?limit=0&state=open'],
  [() => api.repairAttribution('C', 'r'), 'POST /referral/attributions/repair {"code":"C","reason":"r"}'],
  [() => api.validateReferralCode('AB123'), 'POST /referral/codes/validate {"code":"AB123"}'],
  [() => api.applyReferralCode('AB123'), 'POST /users/me/referral-code {"code":"AB123"}'],

  [() => api.listAdminPayouts({ votingStatus: 'open', limit: 50 }), 'GET /admin/payouts?limit=50&votingStatus=open'],
  [() => api.castPayoutVote('a/b', 'approve', ''), 'POST /admin/payouts/a%2Fb/votes {"decision":"approve"}'],
  [() => api.retractPayoutVote('p'), 'DELETE /admin/payouts/p/votes/me'],
  [() => api.listAdminAllocations({ state: 'revoke_voting', limit: 50 }), 'GET /admin/onchain/allocations?limit=50&state=revoke_voting'],
  [() => api.getAllocationRevocation('a'), 'GET /admin/onchain/allocations/a/revoke'],
  [() => api.castRevocationVote('a', 'reject', 'no'), 'POST /admin/onchain/allocations/a/revoke/votes {"decision":"reject","reason":"no"}'],
  [() => api.listAdminWithdrawals({ limit: 100 }), 'GET /admin/onchain/withdrawals?limit=100'],
  [() => api.castWithdrawalVote('w', 'approve'), 'POST /admin/onchain/withdrawals/w/votes {"decision":"approve"}'],
])('%s', async (ask, call) => {
  // Some of them miss their answer.
  await ask().catch(() => {})
  // Comparing the whole list also catches a function that asks twice or not at all.
  expect(backend.asked).toEqual([call])
})

// The key is what tells a repeated payment from a second one, so both directions matter: fresh by
// default, unchanged when given.
test('each claim and payout has a key of its own, unless the caller repeats one', async () => {
  // `backend.last` holds only the latest call, so each request is awaited before its header is
  // read, and the three below run one after another.
  const keyOf = async (ask: () => Promise<unknown>) => {
    await ask()
    return backend.last?.headers?.['Idempotency-Key']
  }
  const keys = [await keyOf(api.requestReferralClaim), await keyOf(api.requestReferralClaim), await keyOf(api.requestReferralPayout)]
  // A set drops duplicates, so a size of 3 proves that the two claims and the payout share no key.
  expect(new Set(keys).size).toBe(3)
  // The form of a random UUID: the third group starts with 4 for its version, the fourth with 8,
  // 9, a or b for its variant.
  keys.forEach((key) => expect(key).toMatch(/^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/))
  // A key from the caller is passed on as it is and need not be a UUID.
  expect(await keyOf(() => api.requestReferralClaim({ idempotencyKey: 'again' }))).toBe('again')
})

// Each row is an array of one function, because `test.each` spreads a row into the arguments of
// the test. The same rule is checked under two names, `issuingCountry` and `countryCode`.
test.each([[() => api.uploadKycDocument({ ...passport, issuingCountry: '' })], [() => api.uploadRainDocument({ ...passport, countryCode: '' })]])(
  'a document without its country is not sent',
  async (upload) => {
    // The upload has to return a rejected promise; if it threw at once, the error would escape
    // before `expect` could take hold of it. The shape is that of a refusal by the backend, so
    // callers can handle both alike. Other fields, such as the message, are not compared.
    await expect(upload()).rejects.toMatchObject({ name: 'ApiError', status: 400, body: null })
  },
)
