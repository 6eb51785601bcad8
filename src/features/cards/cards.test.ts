// @vitest-environment jsdom
import { renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, CARD_SPEND_WINDOW_MS, type ApiCard, type CardTransaction } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { secureStorage } from '@/platform/secure-texts'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { cardFromApi } from './card-model'
import { spentLast30Days } from './card-spend'
import { readCardLimitReached, resolveCardIssueFailure } from './issue-failure'
import { useCard } from './use-cards'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * The one-digit month and four-digit year make the expiry do some work: '3' and '2029' have to
 * come out as '03/29'.
 */
const card: ApiCard = { id: 'c1', type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '2024-05-02T09:30:00.000Z' }

// The client is one object for the whole module, so a list cached by one test would otherwise be
// there at the start of the next.
beforeEach(() => queryClient.clear())

// Each row names only the fields that its changes bear on, as `toMatchObject` ignores the rest.
// Limits come in cents: 250 divided by 100 gives '2.5', with no zero added at the end.
test.each<[Partial<ApiCard>, object]>([
  [{}, { expiry: '03/29', tier: 'VIRTUAL', number: '************4821', currency: 'USD', limit: { amount: '0', frequency: 'per30DayPeriod' } }],
  [
    { expirationMonth: '12', expirationYear: '29', currency: 'eur' },
    { expiry: '12/29', currency: 'EUR' },
  ],
  [
    { type: '', last4: '', expirationMonth: '', expirationYear: '', currency: '' },
    { tier: '', expiry: '', currency: 'USD' },
  ],
  [
    { limit: { amount: 250, frequency: 'perYear' }, status: 'locked' },
    { limit: { amount: '2.5', frequency: 'perYear' }, locked: true },
  ],
])('a card with %j is drawn as %j', (changes, model) => {
  expect(cardFromApi({ ...card, ...changes })).toMatchObject(model)
})

// `ready` has to turn true in each row, the failed list included. Ready without a card therefore
// means that there is none to show, not that the list was read well.
test.each<[string, unknown, string | undefined, string | undefined]>([
  ['a known card is found', [card], 'c1', 'c1'],
  ['a canceled one is gone', [{ ...card, status: 'canceled' }], 'c1', undefined],
  ['so is a card that never was', [card], 'c2', undefined],
  ['no id finds nothing', [card], undefined, undefined],
  ['a list that failed has no cards', new ApiError(500, '', null), 'c1', undefined],
])('%s once the list has answered, and not before', async (_, cards, id, found) => {
  startBackend({ 'GET /cards': cards })
  const { result } = renderHook(() => useCard(id), inCache)
  expect(result.current).toEqual({ card: undefined, ready: false })
  await settled()
  expect([result.current.card?.id, result.current.ready]).toEqual([found, true])
})

test('a list that failed is no less ready while it is read again', async () => {
  startBackend({ 'GET /cards': new ApiError(500, '', null) })
  const { result } = renderHook(() => useCard('c1'), inCache)
  await settled()
  // This promise never settles, so the list stays in the middle of its second reading while
  // `ready` is checked. For the same reason the refetch below is not awaited: the test would hang.
  startBackend({ 'GET /cards': () => new Promise(() => {}) })
  void queryClient.refetchQueries({ queryKey: ['cards'] })
  // Without this wait the check could pass on the state from before the refetch had begun.
  await vi.waitFor(() => expect(queryClient.isFetching()).toBe(1))
  expect(result.current.ready).toBe(true)
})

const now = Date.parse('2026-03-31T12:00:00.000Z')
const before = (ms: number) => new Date(now - ms).toISOString()
/**
 * Amounts are in cents and may have either sign; by default a row is a completed spend of 1250,
 * paid one second before `now`.
 */
const spend = (changes: Partial<CardTransaction>): CardTransaction => ({
  id: 't',
  type: 'spend',
  status: 'completed',
  amount: -1250,
  authorizedAt: before(1000),
  ...changes,
})

// The second row adds 1250 and 250 regardless of sign: 1500 cents, so '15'. In the third, a
// payment exactly at the window's start counts and one a millisecond older does not, which leaves
// '12.5'. A time that cannot be parsed gives NaN, and no comparison with NaN holds.
test.each<[string, Partial<CardTransaction>[], string]>([
  ['nothing', [], '0'],
  ['what was spent, whatever its sign', [{}, { status: 'pending', amount: 250 }], '15'],
  ['30 days to the millisecond', [{ authorizedAt: before(CARD_SPEND_WINDOW_MS) }, { authorizedAt: before(CARD_SPEND_WINDOW_MS + 1) }], '12.5'],
  ['no repayment, refusal or refund', [{ type: 'payment' }, { status: 'declined' }, { status: 'reversed' }], '0'],
  ['nothing without a readable moment of paying', [{ authorizedAt: undefined, postedAt: before(1) }, { authorizedAt: 'soon' }], '0'],
])('the spend of 30 days counts %s', (_, transactions, sum) => {
  expect(spentLast30Days(transactions.map(spend), now)).toBe(sum)
})

// The reason outranks the other fields: the first row also carries `missingAgreements` and still
// means a limit. A missing `cardLimit` reads as 1 and a missing wait as 0 seconds. The reason as a
// bare string, not inside an object, counts for nothing.
test.each<[unknown, object]>([
  [
    { reason: 'card_limit_reached', missingAgreements: [] },
    { kind: 'limit', cardLimit: 1 },
  ],
  [
    { reason: 'card_limit_reached', cardLimit: 3 },
    { kind: 'limit', cardLimit: 3 },
  ],
  [{ reason: 'card_issue_rate_limited' }, { kind: 'rateLimited', retryAfterSeconds: 0 }],
  [
    { reason: 'card_issue_rate_limited', retryAfterSeconds: 90 },
    { kind: 'rateLimited', retryAfterSeconds: 90 },
  ],
  [{ missingAgreements: [] }, { kind: 'agreements' }],
  [{ applicationStatus: 'pending' }, { kind: 'kyc' }],
  [{}, { kind: 'other' }],
  ['card_limit_reached', { kind: 'other' }],
  [null, { kind: 'other' }],
])('a refusal with %j means %j', (body, failure) => {
  const refusal = new ApiError(409, '', body)
  expect(resolveCardIssueFailure(refusal)).toEqual(failure)
  // Rows of another kind have no `cardLimit`, so undefined is expected and the second reader must
  // not see a limit in them.
  expect(readCardLimitReached(refusal)?.cardLimit).toBe((failure as { cardLimit?: number }).cardLimit)
})

test('a broken connection is no refusal', () => {
  // In the rows above this reason meant a limit. Here it hangs on a plain Error, so the class of
  // the error has to count as well as its body.
  const broken = Object.assign(new Error('Network request failed'), { body: { reason: 'card_limit_reached' } })
  expect([resolveCardIssueFailure(broken), readCardLimitReached(broken)]).toEqual([{ kind: 'other' }, null])
})

test('cards without a PIN join those that the device remembers, and leave once', async () => {
  let answer = (_: string) => {}
  // Holds the device's reply back: `answer` becomes the promise's own resolver, and cards can be
  // marked before it is called.
  vi.spyOn(secureStorage, 'getItem').mockReturnValue(new Promise((resolve) => (answer = resolve)))
  // Imported only now because the store reads its storage when it is created, and the spy must be
  // in place by then.
  const { useCardPinStore } = await import('./card-pin-store')
  const { markPinPending, clearPinPending } = useCardPinStore.getState()
  const ids = () => useCardPinStore.getState().pinPendingCardIds
  for (const id of ['both', 'new', 'new']) markPinPending(id)
  expect(ids()).toEqual(['both', 'new'])
  answer(JSON.stringify({ state: { pinPendingCardIds: ['old', 'both'] }, version: 0 }))
  // Remembered ids come first, then those marked meanwhile. 'both' is in each list but keeps only
  // its first place.
  await vi.waitFor(() => expect(ids()).toEqual(['old', 'both', 'new']))
  clearPinPending('old')
  clearPinPending('old')
  expect(ids()).toEqual(['both', 'new'])
})
