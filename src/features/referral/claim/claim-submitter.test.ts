// @vitest-environment jsdom
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { FAILURES, startWorld, type RealWorld } from '@/testing/real-world'

/** Every failure that a claim can meet is played here, and the money is counted afterwards. */
let world: RealWorld
let store: typeof import('../referral-store').useReferralStore
let createClaimSubmitter: typeof import('./claim-submitter').createClaimSubmitter

// The modules are imported only once the world has started, so that whatever they set up on
// loading finds it there. Imports at the top would run too early, which is why only their types
// are named above.
beforeAll(async () => {
  world = await startWorld(6400)
  ;({ useReferralStore: store } = await import('../referral-store'))
  ;({ createClaimSubmitter } = await import('./claim-submitter'))
})
afterAll(() => world.close())

beforeEach(async () => {
  await world.begin()
  await world.signIn('partner')
  // Nobody waits here for a claim that goes its usual way.
  await script({ status: 'settled' })
})
// Kept here and not only in the test that fakes the timers, so that a failure halfway through it
// does not leave them faked for the next one.
afterEach(() => vi.useRealTimers())

const CLAIMS = '/referral/claims'
const SUBMIT = `${CLAIMS}/*/submit`
const ONE = `${CLAIMS}/claim-*`

const script = (...steps: object[]) => world.control('POST /scripts', { kind: 'claim', steps })
const refusal = (body: object, status = 409) => ({ status, body, times: 0 })

/**
 * Runs one attempt and puts its result in a string: the error code, or else the state, with 'may
 * pay' added if an unknownClaimId is left. A failed attempt whose signature may have arrived reads
 * 'network, may pay'.
 */
async function claim(passcode: string | null = '123456', amount = '1.23') {
  await store.getState().submitClaim(
    createClaimSubmitter(async () => passcode),
    amount,
    'USDC',
  )
  const { state, errorCode, unknownClaimId } = store.getState().claim
  return [errorCode ?? state, ...(unknownClaimId ? ['may pay'] : [])].join(', ')
}

type Request = { method: string; path: string; status?: number }
/**
 * Cuts the common prefix off, so asking for a new claim reads 'POST ' with a space at its end, and
 * reading one 'GET /claim-1'.
 */
const calls = async () =>
  (await world.control<Request[]>('GET /requests')).filter(({ path }) => path.startsWith(CLAIMS)).map(({ method, path }) => `${method} ${path.slice(CLAIMS.length)}`)

/** What the wallet holds, and how many rewards the history tells of. */
async function paid() {
  // Moves the clock on by five seconds first, so that a late or second payment has time to show.
  await world.control('PUT /clock', { advanceMs: 5000 })
  const rows = await world.control<{ type: string }[]>('GET /movements?person=partner')
  const { USDC = '0' } = await world.holdings('partner')
  return [USDC, rows.filter(({ type }) => type === 'referral_reward').length]
}
const NOT = ['0', 0]
/**
 * Differs from the '1.23' that claim() passes, because the amount goes to the store and not to the
 * submitter. A second payment would change both figures.
 */
const ONCE = ['1.234567', 1]

test('a claim is signed, sent and followed to its end', async () => {
  await world.begin()
  await world.signIn('partner')
  await script({ status: 'settled', afterMs: 1000 })
  const states: string[] = []
  const stop = store.subscribe(({ claim: { state } }) => states.push(state))
  expect(await claim()).toBe('settled')
  stop()
  // 'submitted' is reported before the signature is sent and again when the following starts, so
  // repeats are dropped and the order is what counts.
  expect([...new Set(states)]).toEqual(['checking', 'submitted', 'settled'])
  expect(store.getState().claim.signature).toMatch(/^\w{80,}$/)
  // The answer to the signature counts as the first reading of the claim, so a single GET is
  // enough.
  expect(await calls()).toEqual(['POST ', 'POST /claim-1/submit', 'GET /claim-1'])
  expect(await paid()).toEqual(ONCE)
})

const LOST = Object.entries(FAILURES)

test.each(LOST)('the request for a claim: %s, and the next attempt pays once', async (_, failure) => {
  // No signature has been sent at this point, so the failure leaves no claim behind that may pay.
  expect(await world.during(CLAIMS, failure, () => claim())).toBe('network')
  expect(await paid()).toEqual(NOT)
  expect(await claim()).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

test.each([
  ['its answer is lost', 'settled', ONCE],
  ['a 500 stands in place of its answer', 'settled', ONCE],
  ['its answer cannot be read', 'settled', ONCE],
  ['it is lost itself', 'network', NOT],
  ['a 408 comes back', 'network', NOT],
] as const)('the signature: %s, and the claim itself tells what is true', async (name, outcome, money) => {
  // In the first three cases the signature has arrived: the claim is read back and followed to its
  // end. In the last two it still waits for a signature, so the attempt fails without 'may pay'.
  expect(await world.during(SUBMIT, FAILURES[name], () => claim())).toBe(outcome)
  expect(await paid()).toEqual(money)
  if (outcome === 'network') expect(await claim()).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

test.each(LOST)('the signature: %s, and the claim cannot be read: nothing new is asked for until it can', async (_, failure) => {
  // Stays in force for both attempts below, until it is deleted.
  const unreadable = await world.rule({ path: ONE, method: 'GET', status: 500, times: 0 })
  expect(await world.during(SUBMIT, failure, () => claim())).toBe('network, may pay')
  // The second press reads the earlier claim first and stops when that fails, hence the single
  // 'POST ' in the next check.
  expect(await claim()).toBe('network, may pay')
  expect((await calls()).filter((call) => call === 'POST ')).toHaveLength(1)
  await world.control(`DELETE /rules/${unreadable.id}`)
  // If the signature had arrived, the old claim is followed; if not, a new one is asked for.
  // Either way the money comes once.
  expect(await claim()).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

// The blocker vault_underfunded is looked at before the code, so the second row does not read
// 'expired'. A blocker without a code, as in the last row, gives 'ineligible' even if its text is
// a known code.
test.each([
  [{ code: 'vault_underfunded' }, 'vaultInsufficient'],
  [{ code: 'claim_message_expired', blockers: ['vault_underfunded'] }, 'vaultInsufficient'],
  [{ code: 'claim_message_expired' }, 'expired'],
  [{ blockers: ['claim_message_expired'] }, 'ineligible'],
])('a refusal %j reads as %s, wherever it comes', async (body, outcome) => {
  // A signature refused with a reason is judged like a refused request, without reading the claim
  // back.
  for (const path of [CLAIMS, SUBMIT]) expect(await world.during(path, refusal(body), () => claim())).toBe(outcome)
  expect(await claim()).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

test.each([
  [{ status: 'rejected', failureReason: 'vault_underfunded' }, 'vaultInsufficient'],
  [{ status: 'rejected', failureReason: 'not_eligible' }, 'ineligible'],
  [{ status: 'rejected' }, 'network'],
  [{ status: 'failed_retryable' }, 'network'],
])('a claim that ends as %j reads as %s, and the next one pays', async (step, outcome) => {
  await world.begin()
  await world.signIn('partner')
  await script(step)
  // Queued behind the step under test: the first claim takes that one, the next claim this one.
  await script({ status: 'settled' })
  expect(await claim()).toBe(outcome)
  expect(await paid()).toEqual(NOT)
  expect(await claim()).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

test('a device that cannot sign sends nothing', async () => {
  // An empty passcode ends the attempt before the wallet is looked for; the locked wallet below
  // fails later, at unlocking. Both have asked for a claim by then, but neither sends a signature.
  expect(await claim('')).toBe('signingFailed')
  await world.control('PATCH /people/partner', { wallet: { locked: true, password: 'another' } })
  expect(await claim()).toBe('signingFailed')
  expect(await calls()).toEqual(['POST ', 'POST '])
  await world.control('PATCH /people/partner', { wallet: { locked: true, password: '123456' } })
  expect(await claim()).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

test('a message that has grown old is asked for anew', async () => {
  expect(await claim('')).toBe('signingFailed')
  // Solana accepts a blockhash for 150 blocks, so 151 take the first message just past its life.
  await world.control('PUT /chain', { skipBlocks: 151 })
  expect(await claim()).toBe('settled')
  expect((await calls()).at(-1)).toBe('POST /claim-2/submit')
  expect(await paid()).toEqual(ONCE)
})

/**
 * The claim needs an hour to settle and only a minute passes, so the following gives up first.
 * Waiting for the first GET makes sure that it has begun before the time moves.
 */
const outlasting = async () => {
  await world.begin()
  await world.signIn('partner')
  await script({ status: 'settled', afterMs: 3_600_000 })
  const claiming = claim()
  await vi.waitFor(async () => expect((await calls()).at(-1)).toBe('GET /claim-1'))
  world.later(60_000)
  expect(await claiming).toBe('stillProcessing, may pay')
}

test('a claim that outlasts the following is handed out again after a restart, and paid once', async () => {
  await outlasting()
  // Plays the restart: the store forgets the id, so the next press asks for a claim. The service
  // answers with claim-1, which needs no signature any more and is followed at once.
  store.getState().resetClaim()
  const again = claim()
  await vi.waitFor(async () => expect((await calls()).slice(-2)).toEqual(['POST ', 'GET /claim-1']))
  await world.control('PUT /clock', { advanceMs: 3_600_000 })
  expect(await again).toBe('settled')
  expect(await paid()).toEqual(ONCE)
})

test('a claim that was paid after the following had ended is told by the next press, with its own sum', async () => {
  await outlasting()
  await world.control('PUT /clock', { advanceMs: 3_600_000 })
  // The store still knows the earlier id, so that claim is followed and no other is asked for. Its
  // '1.23' stays, and the '5.00' of this press is dropped.
  expect(await claim('123456', '5.00')).toBe('settled')
  expect(store.getState().claim.amount).toBe('1.23')
  expect((await calls()).filter((call) => call === 'POST ')).toHaveLength(1)
  expect(await paid()).toEqual(ONCE)
})

test('a wallet that never signs ends the attempt, and its late signature goes nowhere', async () => {
  await world.rule({ path: '*/wallets/*/sign', hang: true })
  // Only the timeouts are faked, so the minute that the signature is given passes at once. Running
  // out of it is no signing error and reads as 'network'.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const claiming = claim()
  await vi.waitFor(async () => expect((await world.control<Request[]>('GET /requests')).some(({ path }) => path.endsWith('/sign'))).toBe(true))
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await claiming).toBe('network')
  vi.useRealTimers()
  expect(await calls()).toEqual(['POST '])
})

test('after a sign-out a claim signs nothing, sends nothing and tells nothing', async () => {
  // Holds the resolver of the passcode, so the test can give it after somebody else has signed in.
  let answer = (_: string) => {}
  const passcode = new Promise<string>((resolve) => void (answer = resolve))
  const claiming = store.getState().submitClaim(
    createClaimSubmitter(() => passcode),
    '1.23',
    'USDC',
  )
  await vi.waitFor(async () => expect(await calls()).toEqual(['POST ']))
  await world.signOut()
  await world.signIn('both')
  answer('123456')
  await claiming
  expect(await calls()).toEqual(['POST '])
  // The outcome of the old attempt must not show up for the person who is signed in now.
  expect(store.getState().claim.state).toBe('idle')
})

test('only one claim runs at a time, and one that was reset still tells its end', async () => {
  const first = claim()
  // Comes back without running its submitter, so neither '9' nor its failure reaches the store.
  await store.getState().submitClaim(async () => ({ state: 'failed', errorCode: 'network' }), '9', 'EUR')
  expect(store.getState().claim).toEqual({ state: 'checking', amount: '1.23', currency: 'USDC' })
  store.getState().resetClaim()
  expect(await first).toBe('settled')
})
