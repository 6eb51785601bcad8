/*
 * Starts one sandbox for all tests and speaks to it over its calls, as the people it is seeded
 * with. Callers from `as` act for a person, while `control` changes people, movements and the
 * clock from outside. The world is shared but reset before each test, so the steps within a test
 * build on one another and nothing carries over to the next. Expected counts, names and amounts
 * rest on the seeded data.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import type { Json } from './area'
import { callersOf } from './test-caller'

let world: Sandbox

beforeAll(async () => void (world = await startSandbox({ port: 5400 })))
afterAll(() => world.close())
beforeEach(() => world.reset())

/**
 * Takes a function because the world is not there yet when this line runs; beforeAll assigns it
 * later.
 */
const { control, as } = callersOf(() => world)

describe('cards', () => {
  test('payments come page by page, newest first, and each has a receipt', async () => {
    const ada = await as('ada')
    const first: Json[] = await ada('GET /cards/transactions?cardId=card-1&limit=100')
    // The cursor is the id of the last payment on the page before. With 100 on the first page, 130
    // distinct ids in all mean that the second brings 30 new ones.
    const second: Json[] = await ada(`GET /cards/transactions?cardId=card-1&limit=100&cursor=${first.at(-1).id}`)
    const all = [...first, ...second]
    expect([first.length, new Set(all.map(({ id }) => id)).size]).toEqual([100, 130])
    // Payments without a time of authorization are left out of the check on order.
    const times = all.flatMap(({ authorizedAt }) => authorizedAt ?? [])
    expect(times).toEqual([...times].sort().reverse())
    expect((await ada(`GET /cards/transactions/${all[1].id}`)).receipt.amount).toMatchObject({ billed: all[1].amount })
  })

  test('are locked, activated, closed and shown by their owner', async () => {
    const ada = await as('ada')
    expect(await ada('PATCH /cards/card-1', { status: 'locked' })).toMatchObject({ status: 'locked' })
    expect(await ada('POST /cards/card-3/activate', { last4: '0000' })).toMatchObject({ status: 422 })
    expect(await ada('POST /cards/card-3/activate', { last4: '5150' })).toMatchObject({ status: 'active' })
    // The card is still locked here, and its number is shown all the same; only after the
    // cancellation below does the same call give 409. The pattern makes 16 digits: the 4, eleven
    // more and 4821.
    expect((await ada('POST /cards/card-1/secrets')).pan).toMatch(/^4\d{11}4821$/)
    expect(await ada('PUT /cards/card-1/pin', { pin: '1111' })).toEqual({ status: 422, message: 'Choose a less obvious PIN.' })
    expect(await ada('PUT /cards/card-1/pin', { pin: '2580' })).toEqual({})
    expect(await ada('POST /cards/card-1/cancel')).toMatchObject({ status: 'canceled' })
    expect(await ada('POST /cards/card-1/secrets')).toMatchObject({ status: 409 })
    // By now card-1 is canceled and card-3 active, so with a limit of 1 card-2 cannot become
    // active too.
    await control('PATCH /people/ada', { cardLimit: 1 })
    expect(await ada('PATCH /cards/card-2', { status: 'active' })).toMatchObject({ status: 409, reason: 'card_limit_reached', cardLimit: 1 })
    expect((await (await as('bob'))('PATCH /cards/card-2', { status: 'active' })).status).toBe(404)
  })

  test('are issued to whoever may have one, and money can follow the first one half a minute later', async () => {
    // Three people are refused for three different reasons: terms not accepted, verification still
    // needed, and agreements missing.
    expect(await (await as('issuer-terms'))('POST /cards', {})).toMatchObject({ status: 409, applicationStatus: 'tosNotAccepted' })
    expect(await (await as('issuer-new'))('POST /cards', {})).toMatchObject({ status: 409, applicationStatus: 'needsVerification' })
    expect(await (await as('nikos'))('POST /cards', {})).toMatchObject({ status: 409, missingAgreements: ['esign', 'card_terms', 'accuracy'] })
    const person = await as('issuer-approved')
    const card = await person('POST /cards', { type: 'virtual', displayName: 'ADA BERG' })
    expect(card).toMatchObject({ status: 'active', displayName: 'ADA BERG', last4: expect.stringMatching(/^\d{4}$/) })
    expect(await person('POST /cards', {})).toMatchObject({ status: 409, reason: 'card_limit_reached', cardLimit: 1 })
    expect((await person('GET /cards/collateral')).depositAddress).toBeUndefined()
    // Moves the world's clock, so the test need not wait the half minute after which the deposit
    // address appears.
    await control('PUT /clock', { advanceMs: 30_000 })
    expect((await person('GET /cards/collateral')).depositAddress).toEqual(expect.any(String))

    // Cancels the newest entry of the list first, since the limit of one card would otherwise
    // refuse the next before the rate limit has its say.
    const reissue = async () => {
      const [last] = (await person('GET /cards')).slice(-1)
      await person(`POST /cards/${last.id}/cancel`)
      return person('POST /cards', {})
    }
    // Four rounds, with the card issued above, make five cards. The sixth request meets the rate
    // limit.
    for (let issued = 1; issued < 5; issued++) expect(await reissue()).toMatchObject({ status: 'active' })
    const { reason, retryAfterSeconds } = await reissue()
    expect(reason).toBe('card_issue_rate_limited')
    await control('PUT /clock', { advanceMs: retryAfterSeconds * 1000 })
    // The refused round had already canceled the last card, so a plain request is enough once the
    // wait is over.
    expect(await person('POST /cards', {})).toMatchObject({ status: 'active' })
  })

  test('have a statement for each month but the second, and for none ahead', async () => {
    const ada = await as('ada')
    const now = new Date()
    // Date.UTC carries a month below zero into the year before: in March 2025, 13 back is month
    // -11, which is February 2024. Day 1 exists in each month, so nothing spills over. The path
    // counts months from 1, hence the + 1.
    const month = (back: number) => {
      const day = new Date(Date.UTC(now.getUTCFullYear(), now.getUTCMonth() - back, 1))
      return ada(`GET /cards/statements/${day.getUTCFullYear()}/${day.getUTCMonth() + 1}`)
    }
    // The oldest statement lies 14 months back. The gap at 13 is the second month, 15 is before
    // the first, and -1 is next month.
    for (const back of [0, 12, 14]) expect(await month(back)).toMatch(/^%PDF/)
    for (const back of [-1, 13, 15]) expect(await month(back)).toMatchObject({ status: 404 })
  })

  test('a purchase lowers what can be spent', async () => {
    const ada = await as('ada')
    await control('POST /movements', { person: 'ada', type: 'spend', amount: 1250 })
    // 8750 left after 1250 means 10,000 before: a payment counts while it is still pending.
    expect(await ada('GET /cards/balance')).toEqual({ spendingPower: 8750, creditLimit: 12_050 })
    expect((await ada('GET /cards/transactions?limit=1'))[0]).toMatchObject({ amount: 1250, status: 'pending' })
  })
})

test('contacts show in whom the person dealt with, and leave it when they are removed', async () => {
  const ada = await as('ada')
  const recent = async () => (await ada('GET /contacts')).recent
  const { wallets, friends, banks } = await recent()
  // The second friend and the first wallet were dealt with but never saved, so they have no
  // contactId and no label.
  expect([friends.map((one: Json) => Boolean(one.contactId)), wallets.map((one: Json) => one.label), banks.length]).toEqual([
    [true, false],
    [undefined, 'Cold wallet'],
    1,
  ])

  const [stranger] = wallets
  const saved = await ada('POST /contacts/wallets', { label: 'Stranger', solanaAddress: stranger.solanaAddress })
  // Saving adds a label and a contactId and changes nothing else in the entry; after the removal
  // it equals the stranger again.
  expect((await recent()).wallets[0]).toEqual({ ...stranger, label: 'Stranger', contactId: saved.id })
  expect(await ada('POST /contacts/wallets', { label: 'Twice', solanaAddress: stranger.solanaAddress })).toMatchObject({ status: 409 })
  // Payments made before the address was saved count towards the contact too.
  expect((await ada(`GET /transfers/recipient-stats?contactId=${saved.id}`)).sent).toContainEqual({ token: 'SOL', amount: '0.25' })
  await ada(`DELETE /contacts/wallets/${saved.id}`)
  expect((await recent()).wallets[0]).toEqual(stranger)
})

test('who closes the account leaves the contacts of others; what they were paid stays as an address', async () => {
  const ada = await as('ada')
  // Read before bob goes, since afterwards the address can no longer be had from the friends.
  const { solanaAddress } = (await ada('GET /contacts')).friends[0]
  await (
    await as('bob')
  )('DELETE /users/me')
  const { friends, recent } = await ada('GET /contacts')
  expect(friends.map((one: Json) => one.firstName)).toEqual(['Otto'])
  expect(recent.wallets[0]).toEqual({ solanaAddress })
})

// The second IBAN differs from the first in its last digit alone, which breaks the checksum. A
// British IBAN counts as SEPA in euros, while a sort code makes the account bank_uk. TR is read
// out of the BIC.
test.each([
  [{ destinationIban: 'FR1420041010050500013M02606' }, { country: 'FR', schema: 'bank_sepa', currency: 'EUR', last4: '2606' }],
  [{ destinationIban: 'FR1420041010050500013M02607' }, { status: 422, message: 'That IBAN is not valid.' }],
  [{ destinationIban: 'GB29NWBK60161331926819' }, { country: 'GB', schema: 'bank_sepa', currency: 'EUR' }],
  [
    { accountNumber: '12345678', sortCode: '040004' },
    { country: 'GB', schema: 'bank_uk' },
  ],
  [
    { accountNumber: '12345678', bic: 'SANDTRISXXX' },
    { country: 'TR', schema: 'bank_swift', hasBic: true },
  ],
])('a bank account written as %j is known for what it is', async (account, known) => {
  expect(await (await as('bob'))('POST /contacts/banks', { label: 'New', ...account })).toMatchObject(known)
})

// Each row signs in as somebody seeded in a certain state and compares only the fields named; the
// answer may hold more.
test.each([
  ['issuer-terms', 'GET /kyc/rain/status', { status: 'rejected', applicationStatus: 'tosNotAccepted' }],
  ['issuer-approved', 'GET /cards/agreements', { complete: true }],
  ['nikos', 'GET /cards/agreements', { complete: false }],
  ['due-rejected', 'GET /users/me', { kycStatus: 'rejected' }],
  ['due-review', 'GET /kyc/status', { status: 'approved', dueDiligence: [{ status: 'submitted', pendingChecks: [] }] }],
  ['partner', 'GET /referral/me', { balancesBaseUnits: { claimable: '1234567' }, termsAccepted: true }],
  ['partner-older', 'GET /referral/me/onchain/claimable', { exists: true, claimable: '1234567' }],
  ['both', 'GET /referral/me/roles', { isPartner: true, roles: ['partner', 'operator'], operator: { id: expect.any(String) } }],
  ['bob', 'GET /referral/me', { status: 409, code: 'referral_unavailable' }],
])('%s: %s', async (name, call, known) => {
  expect(await (await as(name))(call)).toMatchObject(known)
})

test('an endorsement waits until somebody approves it', async () => {
  const ada = await as('ada')
  expect(await ada('GET /kyc/endorsements/aed_local')).toMatchObject({ status: 404 })
  const { submissionId } = await ada('POST /kyc/endorsements/aed_local')
  await control('PATCH /people/ada', { endorsements: { aed_local: 'approved' } })
  // The submissionId must be the one given at the start: approval completes that submission and
  // opens no other.
  expect(await ada('GET /kyc/endorsements/aed_local')).toEqual({ approved: true, status: 'approved', submissionId, requirements: [] })
  expect(await ada('POST /fiat/virtual-accounts', { currencyIn: 'AED', schemaIn: 'bank_mena_local', currencyOut: 'USDC' })).toMatchObject({ pending: true })
})

test('an access code that looks good may still be refused', async () => {
  // Bob has to count as somebody without a code, or there would be nothing to apply.
  await control('PATCH /people/bob', { me: { referralCodeApplied: false } })
  const bob = await as('bob')
  const outcomes = []
  // GONE777 is the case in the title: validation calls it good, yet applying it is refused. A
  // rejection of undefined means that the code was applied, as with ADAPT26.
  for (const code of ['GHOST01', 'GONE777', 'ADAPT26', 'TAKEN123']) {
    const { valid } = await bob('POST /referral/codes/validate', { code })
    outcomes.push([valid, (await bob('POST /users/me/referral-code', { code })).rejection])
  }
  expect(outcomes).toEqual([
    [false, 'unknown_code'],
    [true, 'unknown_code'],
    [true, undefined],
    [true, 'already_bound'],
  ])
  expect((await bob('GET /users/me')).referralCodeApplied).toBe(true)
})
