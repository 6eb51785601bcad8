// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { backend, silent, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { cleanUpSession } from '@/session/session-end'
import { inCache } from '@/testing/in-cache'
import { newest } from './newest'
import { useMovements } from './use-movements'

// Imported inside the factory, which runs before the imports above are ready.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

/**
 * Takes a single digit only, as the zero before it is fixed: 4 gives "2025-07-04T14:05:00.000Z".
 */
const day = (number: number) => `2025-07-0${number}T14:05:00.000Z`

// At most three come out. Days 1, 5, 3 and 4, 2 give 5, 4, 3, and the two oldest fall away.
test.each<[string, number[], number[], string]>([
  ['the latest of both', [1, 5, 3], [4, 2], 'wallet 5, card 4, wallet 3'],
  ['at equal times the wallet first', [2, 2], [2, 3], 'card 3, wallet 2, wallet 2'],
  ['fewer than three', [], [1], 'card 1'],
])('shows %s', (_, ofWallet, ofCard, shown) => {
  const from = (source: string) => (number: number) => ({ at: day(number), name: `${source} ${number}` })
  // The wallet's items are put in first. At equal times this order is kept, which is why the
  // card's day 2 is the one that drops out.
  const latest = newest([...ofWallet.map(from('wallet')), ...ofCard.map(from('card'))])
  expect(latest.map(({ name }) => name).join(', ')).toBe(shown)
})

const refused = new ApiError(500, 'Our side had a problem.', null)
const deposit = { id: 'deposit', type: 'deposit', status: 'completed', amount: '5', token: 'USDC', createdAt: day(3) }
const spend = { id: 'spend', type: 'spend', status: 'completed', amount: 1390, merchantName: 'Cafe Luz', authorizedAt: day(4) }
/**
 * The newest of the records on purpose: were it not left out for its type, it would stand first in
 * the list.
 */
const move = { id: 'move', type: 'collateral', status: 'completed', amount: 500, authorizedAt: day(5) }
const answers = {
  'GET /portfolio/history': [deposit],
  'GET /fiat/transactions': [],
  'GET /cards': [{ id: 'c1', type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029' }],
  'GET /cards/transactions?limit=100': [move, spend],
}

/** Long enough for a second try, too short for a poll. */
const settled = () => act(() => vi.advanceTimersByTimeAsync(2000))
/**
 * Turns the state into something short to compare, such as "loading" or ["spend", "without
 * wallet"]. An empty array means that all was read and nothing is there.
 */
const shownBy = ({ latest }: ReturnType<typeof useMovements>) =>
  latest.is === 'loading' ? latest.is : [...latest.rows.map(({ id }) => id), ...(latest.missing ? [`without ${latest.missing}`] : [])]

// The clock must be fake before a hook is drawn, or its timers would run in real time.
beforeEach(() => {
  vi.useFakeTimers()
  cleanUpSession()
})
afterEach(() => void vi.useRealTimers())

test.each<[string, object, string[]]>([
  ['wallet and card together, without what only moves between them', {}, ['spend', 'deposit']],
  ['the card alone when the history fails', { 'GET /portfolio/history': refused }, ['spend', 'without wallet']],
  ['the wallet alone when the payments fail', { 'GET /cards/transactions?limit=100': refused }, ['deposit', 'without card']],
  ['the wallet alone when nobody knows whether there are cards', { 'GET /cards': refused }, ['deposit', 'without card']],
  ['nobody, when both fail: that is no empty list', { 'GET /portfolio/history': refused, 'GET /cards/transactions?limit=100': refused }, ['without several']],
  ['nothing yet', { 'GET /portfolio/history': [], 'GET /cards/transactions?limit=100': [] }, []],
])('tells of %s', async (_, changes, shown) => {
  // The changes overwrite single answers, so each case names only what differs from a backend
  // where all goes well.
  startBackend({ ...answers, ...changes })
  const { result } = renderHook(useMovements, inCache)
  expect(shownBy(result.current)).toBe('loading')
  await settled()
  expect(shownBy(result.current)).toEqual(shown)

  // From here on all these calls fail. Rows that were read once stay, and so does the note of what
  // was missing, both during the new reading and after it.
  backend.answers = Object.fromEntries(Object.keys(answers).map((call) => [call, refused]))
  act(() => void queryClient.refetchQueries())
  expect(shownBy(result.current), 'while it is read again').toEqual(shown)
  await settled()
  expect(shownBy(result.current), 'after a later failure').toEqual(shown)

  backend.answers = answers
  // Collects each state on the way, since the end result alone would not show a short return to
  // loading.
  const seen = new Set<string>()
  act(() => void queryClient.refetchQueries())
  // Looks every 100 ms for 10 seconds in all, time enough for the parts to arrive one after
  // another.
  for (let step = 0; step < 100; step++) {
    await act(() => vi.advanceTimersByTimeAsync(100))
    seen.add(String(shownBy(result.current)))
  }
  expect(shownBy(result.current), 'once it has been read').toEqual(['spend', 'deposit'])
  expect(seen, 'rows that show').not.toContain('loading')
})

test('silent services hold the rest up for no more than 15 seconds', async () => {
  const lists = ['GET /fiat/transactions', 'GET /swap/orders', 'GET /cards/transactions?limit=100']
  // These calls get no answer, neither a result nor an error, so only a time limit can end the
  // waiting.
  startBackend({ ...answers, ...Object.fromEntries(lists.map((call) => [call, silent])) })
  const { result } = renderHook(useMovements, inCache)
  await act(() => vi.advanceTimersByTimeAsync(15_100))
  // Looked at just after the limit. The history did answer, so its deposit shows, and the note
  // covers both the wallet's other lists and the card.
  expect(shownBy(result.current)).toEqual(['deposit', 'without several'])
})

test('a long history takes its time, keeps nothing else back, and joins the rest when it comes', async () => {
  const history = 'GET /portfolio/history'
  // The extra argument of setTimeout is handed to tell, so the history arrives after 40 seconds.
  startBackend({ ...answers, [history]: () => new Promise((tell) => setTimeout(tell, 40_000, [deposit])) })
  const home = renderHook(useMovements, inCache).result
  // Still within the 15 seconds, so even the card's payment waits; 200 ms later it shows without
  // the wallet.
  await act(() => vi.advanceTimersByTimeAsync(14_900))
  expect(shownBy(home.current)).toBe('loading')
  await act(() => vi.advanceTimersByTimeAsync(200))
  // The second page is drawn after the limit has passed and must not begin a wait of its own.
  const pages = [home, renderHook(useMovements, inCache).result]
  expect(
    pages.map(({ current }) => shownBy(current)),
    'also on a page that opens now',
  ).toEqual([
    ['spend', 'without wallet'],
    ['spend', 'without wallet'],
  ])
  // Brings the clock to 40.1 seconds, just past the late answer. Both pages then take in the
  // deposit without being drawn anew.
  await act(() => vi.advanceTimersByTimeAsync(25_000))
  expect(pages.map(({ current }) => shownBy(current))).toEqual([
    ['spend', 'deposit'],
    ['spend', 'deposit'],
  ])
  // The slow request is neither given up and repeated nor sent again for the second page.
  expect(backend.asked.filter((call) => call === history)).toHaveLength(1)
})

test('an opened row leads to its record, which follows its changes', async () => {
  startBackend(answers)
  const { result } = renderHook(useMovements, inCache)
  await settled()
  expect(result.current.opened).toEqual({})
  act(() => result.current.onOpen('spend'))
  // A card payment is found as a transaction, a wallet movement as an item.
  expect(result.current.opened).toEqual({ transaction: spend })
  act(() => result.current.onOpen('deposit'))
  // The record changes while it is open. What is opened must be looked up again in the new list,
  // not kept as it was when pressed.
  backend.answers['GET /portfolio/history'] = [{ ...deposit, status: 'refunded' }]
  void queryClient.refetchQueries()
  await settled()
  // Opening the deposit has also replaced the payment that was open before.
  expect(result.current.opened).toMatchObject({ item: { status: 'refunded' }, transaction: undefined })
  act(() => result.current.onClose())
  expect(result.current.opened).toEqual({})
})
