// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, CARDS_QUERY_KEY, type ApiCard } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { cleanUpSession } from '@/session/session-end'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { service } from '@/wallet/fake-wallet-service'
import { useHomeCards, type FilledCards, type HomeCards } from './use-home-cards'

// The factory imports the fake itself, because it runs before this module's own imports are ready.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const refused = new ApiError(500, 'Our side had a problem.', null)
/**
 * Cards differ only in id and status, the two things these tests vary.
 */
const card = (id: string, status: ApiCard['status'] = 'active'): ApiCard => {
  return { id, type: 'virtual', status, last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '2024-05-02T09:30:00.000Z' }
}
/**
 * Amounts are in cents: 124,850 shows as "$1,248.5" and -1,250 as "$-12.5", as a trailing zero is
 * not written.
 */
const has = (spendingPower: number) => ({ spendingPower, creditLimit: 0 })

const open = () => renderHook(useHomeCards, inCache).result
/**
 * Changes what the backend says and reads the list again. The wait inside act lets the hook render
 * the new list before the test goes on.
 */
const answer = async (cards: ApiCard[]) => {
  backend.answers['GET /cards'] = cards
  await act(async () => {
    await queryClient.refetchQueries({ queryKey: CARDS_QUERY_KEY })
    // The cache tells its news a turn later.
    await new Promise((resolve) => setTimeout(resolve))
  })
}
/**
 * A cast without a check, to be used only where the state is known to be filled.
 */
const filled = (cards: HomeCards) => cards as FilledCards

// Both the cache and the session are emptied, since what is remembered about a person's cards
// outlasts the cache. A known user comes last, after the cleaning.
beforeEach(() => {
  queryClient.clear()
  cleanUpSession()
  service.setUser({ userId: 'ada' })
})

test.each([
  ['no card gives the offer of a first one', [], has(0), { is: 'empty', isOffered: true }],
  ['so does a canceled card', [card('old', 'canceled')], has(0), { is: 'empty', isOffered: true }],
  ['a list that failed offers nothing', refused, has(0), { is: 'empty', isOffered: false }],
  ['a card shows what it can spend', [card('a')], has(124_850), { is: 'filled', chip: '$1,248.5', isOnNewCard: false }],
  ['or what it owes', [card('a')], has(-1250), { is: 'filled', chip: '$-12.5' }],
  ['unknown money is not zero', [card('a')], refused, { is: 'filled', chip: null }],
])('%s', async (_, cards, balance, expected) => {
  startBackend({ 'GET /cards': cards, 'GET /cards/balance': balance })
  const shown = open()
  // Nothing has been answered and nothing is remembered yet, so the first frame must not promise
  // cards or offer one.
  expect(shown.current).toEqual({ is: 'unknown' })
  await settled()
  expect(shown.current).toMatchObject(expected)
})

test('the place of cards is held from the first frame where the last list had some, and nobody with cards is offered a first one', async () => {
  startBackend({ 'GET /cards': [card('a')] })
  open()
  await settled()
  // Only the cache goes. What was remembered for this user stays, as after a new start of the app.
  act(() => queryClient.clear())
  startBackend({ 'GET /cards': refused })
  const shown = open()
  expect(shown.current).toEqual({ is: 'expected' })
  await settled()
  // The list has failed by now, and the remembered cards still count for more than the missing
  // answer.
  expect(shown.current).toEqual({ is: 'expected' })
  // The next person may come without a sign-out that the app has seen.
  act(() => service.setUser({ userId: 'bob' }))
  // The memory belongs to ada. For bob there is none, and as the list has failed he gets the empty
  // state without an offer.
  expect(shown.current).toEqual({ is: 'empty', isOffered: false })
})

test('other cards begin at the first slide, even those that were there before', async () => {
  startBackend({ 'GET /cards': [card('a')], 'GET /cards/balance': has(0) })
  const shown = open()
  await settled()
  // With one card, index 1 is the offer behind it.
  act(() => filled(shown.current).onSettle(1))
  expect(shown.current).toMatchObject({ activeIndex: 1, isOnNewCard: true })
  // A run is made of the card ids and the width. A new status changes neither, so the person stays
  // on the same slide.
  await answer([card('a', 'locked')])
  expect(shown.current).toMatchObject({ activeIndex: 1, isOnNewCard: true })
  // The second card makes another run, and the index falls back to 0.
  await answer([card('a'), card('b')])
  expect(shown.current).toMatchObject({ activeIndex: 0, isOnNewCard: false })
  // This is the first run again, where index 1 had been settled. It must not come back, because
  // the carousel has been mounted anew and stands at its first slide.
  await answer([card('a')])
  expect(shown.current).toMatchObject({ activeIndex: 0, isOnNewCard: false })
})
