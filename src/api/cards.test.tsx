// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { phone } from '@/testing/phone'
import { pass } from '@/testing/waiting'
import { ApiError } from './client/api-error'
import type { CardBalance } from './card-balance'
import { useCancelCard, useIssueCard, useSetCardPin, useUpdateCard } from './card-changes'
import { noteCardWithdrawal, recordCardTopUp, snapshotCardBalance } from './card-top-ups'
import { CARDS_QUERY_KEY, getCardCollateral, getCardSecrets, useAllCardTransactionsQuery, useCardBalance, useCardCollateral, useCardsQuery, type ApiCard } from './cards'
import { askedDuring, backend, startBackend } from './client/fake-backend'
import { queryClient } from './query-client'
import { connectScreenFocus } from './screen-focus'

// Vitest lifts this call above the imports, so the factory loads the fake itself. It is the same
// module instance that the tests import, hence `backend` records what the code under test asks.
vi.mock('./client/http', async () => (await import('./client/fake-backend')).http)

const app = phone().app
const refused = new ApiError(500, 'Our side had a problem.', null)

const card = (id: string, more: Partial<ApiCard> = {}): ApiCard => {
  return { id, type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '2024-05-02T09:30:00.000Z', ...more }
}
const cached = () => queryClient.getQueryData<ApiCard[]>(CARDS_QUERY_KEY)

/** An answer that comes when the test says so. */
function later() {
  // The promise's executor runs at once, so `settle` is the real one by the time it is returned.
  // `act` lets the hooks take in the answer before the test goes on. Settling with a rejected
  // promise makes the answer fail.
  let settle = (_: unknown) => {}
  const answer = new Promise((resolve) => (settle = resolve))
  return { answer: () => answer, settle: (value: unknown) => act(async () => settle(value)) }
}

let log: string[]

beforeEach(() => {
  vi.useFakeTimers()
  log = []
  // The lines are kept instead of printed, so that the last test can search them for secrets.
  for (const level of ['debug', 'warn'] as const) vi.spyOn(console, level).mockImplementation((...parts) => void log.push(JSON.stringify(parts)))
  connectScreenFocus(() => true)
  queryClient.clear()
  // The usual backend: an active and a canceled card, 2000 cents between spending power and limit,
  // and a collateral that is already set up. Tests replace single answers, also while hooks are
  // mounted.
  startBackend({
    'GET /cards': [card('c1'), card('c2', { status: 'canceled' })],
    'GET /cards/balance': { spendingPower: 10_000, creditLimit: 12_000 },
    'GET /cards/collateral': { depositAddress: 'K', tokens: [] },
  })
})
afterEach(() => {
  // The hooks go while the fake clock is still in place, so their timers are cleared on the clock
  // that holds them.
  cleanup()
  app.state = 'active'
  vi.useRealTimers()
})

describe('balance and collateral', () => {
  const read = (polls = true) => renderHook(() => ({ balance: useCardBalance(polls), collateral: useCardCollateral() }), inCache)
  // Leaves and returns with no time between, and gives back the requests this caused. A test that
  // wants a longer absence sets the state and passes the time itself.
  const comeBack = () =>
    askedDuring(async () => {
      app.state = 'background'
      app.state = 'active'
      await pass()
    })

  test('are asked for only with a card, be it a canceled one', async () => {
    backend.answers['GET /cards'] = []
    const { unmount } = read()
    // A minute would be enough for several polls, so an empty list stops the polling too and not
    // just the first reading.
    await pass(60_000)
    expect(backend.asked).toEqual(['GET /cards'])
    unmount()
    queryClient.clear()
    backend.answers['GET /cards'] = [card('c2', { status: 'canceled' })]
    read()
    await pass()
    // The first entry is the reading of the empty list. The rest is sorted, since the order of
    // balance and collateral does not matter.
    expect(backend.asked.slice(1).sort()).toEqual(['GET /cards', 'GET /cards/balance', 'GET /cards/collateral'])
  })

  test('a balance that does not tell what is on the card is unknown, and no zero', async () => {
    backend.answers['GET /cards/balance'] = { spendingPower: null, creditLimit: 12_000 }
    const { result } = read()
    await pass(1000)
    expect(result.current.balance).toMatchObject({ data: undefined, isError: true })
  })

  test('a balance that has moved brings the transaction behind it', async () => {
    backend.answers['GET /cards/transactions?limit=100'] = []
    renderHook(() => [useCardBalance(), useAllCardTransactionsQuery()], inCache)
    await pass()
    // The poll brought the same numbers, and an equal balance does not invalidate the
    // transactions. The next one differs, 12000 instead of 10000, so `withPendingCardTopUps` has
    // them read again.
    expect(await askedDuring(() => pass(10_000))).toEqual(['GET /cards/balance'])
    backend.answers['GET /cards/balance'] = { spendingPower: 12_000, creditLimit: 14_000 }
    expect(await askedDuring(() => pass(10_000))).toEqual(['GET /cards/balance', 'GET /cards/transactions?limit=100'])
  })

  test('the balance polls in front, through failures too, and is read anew when the person comes back after a while', async () => {
    let isInFront = true
    connectScreenFocus(() => isInFront)
    const { rerender, result } = read()
    await pass()
    expect(await askedDuring(() => pass(20_000))).toEqual(['GET /cards/balance', 'GET /cards/balance'])
    backend.answers['GET /cards/balance'] = refused
    // Two polls in 20 seconds, as before the failures: a failed poll neither stops the rhythm nor
    // is repeated in between. The last good balance stays on show.
    expect(await askedDuring(() => pass(20_000))).toEqual(['GET /cards/balance', 'GET /cards/balance'])
    expect(result.current.balance.data?.spendingPower).toBe(10_000)
    backend.answers['GET /cards/balance'] = { spendingPower: 1, creditLimit: 1 }
    // A prompt of the system is over in a moment.
    expect(await comeBack()).toEqual([])
    app.state = 'background'
    // The 15 seconds are longer than the polling interval of 10, so the balance is due when the
    // person returns. The quick absence above was not long enough for that.
    expect(await askedDuring(() => pass(15_000))).toEqual([])
    expect(await comeBack()).toEqual(['GET /cards/balance'])
    expect(await askedDuring(() => pass(10_000))).toEqual(['GET /cards/balance'])
    isInFront = false
    // Changing a plain variable renders nothing, so the hooks have to be rendered again to learn
    // that the screen is no longer in front.
    rerender()
    expect(await askedDuring(() => pass(60_000))).toEqual([])
    expect(await comeBack()).toEqual([])
  })

  test('a reader that does not poll leaves even a stale balance alone', async () => {
    read(false)
    await pass()
    await pass(299_000)
    expect(await comeBack()).toEqual([])
    // The two steps lie on either side of five minutes, 299 and 301 seconds. Cards and collateral
    // are then read again on return, but the balance is not, although it is just as old.
    await pass(2000)
    expect(await comeBack()).toEqual(['GET /cards', 'GET /cards/collateral'])
  })

  test('the collateral polls while it is being set up, and is read again after a failure', async () => {
    backend.answers['GET /cards/collateral'] = refused
    renderHook(() => useCardCollateral(), inCache)
    await pass()
    expect(await askedDuring(() => pass(15_000))).toEqual(['GET /cards/collateral'])
    backend.answers['GET /cards/collateral'] = { applicationStatus: 'approved', tokens: [] }
    // An approved application without a deposit address is not finished, so the reading goes on,
    // about every 15 seconds.
    expect(await askedDuring(() => pass(30_000))).toHaveLength(2)
    backend.answers['GET /cards/collateral'] = refused
    expect(await askedDuring(() => pass(20_000))).toHaveLength(2)
    backend.answers['GET /cards/collateral'] = { depositAddress: 'K', tokens: [] }
    // The one reading finds the address, and with it the polling ends; otherwise a minute would
    // have brought several.
    expect(await askedDuring(() => pass(60_000))).toHaveLength(1)
  })

  test('the collateral is given up after 15 seconds', async () => {
    backend.answers['GET /cards/collateral'] = ({ signal }: { signal: AbortSignal }) =>
      new Promise((_, fail) => signal.addEventListener('abort', () => fail(new Error('aborted'))))
    // The failure is caught right here, because it happens while time is being passed, before
    // anybody awaits the outcome.
    const outcome = getCardCollateral().catch((error: Error) => error.message)
    await pass(14_999)
    expect(backend.last?.signal?.aborted).toBe(false)
    await pass(1)
    expect(await outcome).toBe('aborted')
  })
})

describe('a top-up', () => {
  const shown = () => queryClient.getQueryData<CardBalance>(['cards', 'balance'])?.spendingPower

  test('shows at once, stays until the backend counts it, and never counts twice', async () => {
    // No balance has been read yet, and this snapshot did not come from a reading, so there is
    // nothing to add to and the top-up is dropped.
    recordCardTopUp(2500, { spendingPower: 0, creditLimit: 0 })
    expect(shown()).toBeUndefined()
    renderHook(() => useCardBalance(), inCache)
    await pass()
    const before = snapshotCardBalance()
    // An amount of zero and a missing snapshot are both ignored, so the balance stays at 10000.
    recordCardTopUp(0, before)
    recordCardTopUp(2500, undefined)
    expect(shown()).toBe(10_000)
    // Both top-ups are measured from the same snapshot and add up: 10000 + 2500 + 1000 = 13500.
    recordCardTopUp(2500, before)
    recordCardTopUp(1000, before)
    expect(shown()).toBe(13_500)
    await pass(10_000)
    expect([shown(), snapshotCardBalance()?.spendingPower]).toEqual([13_500, 10_000])
    // The limit rises by 3500. The first top-up uses 2500 of it and the remaining 1000 covers the
    // second, so nothing is added to the 13500 any more.
    backend.answers['GET /cards/balance'] = { spendingPower: 13_500, creditLimit: 15_500 }
    await pass(10_000)
    expect(shown()).toBe(13_500)
  })

  test('waits for its own count, whatever else moves on the card meanwhile', async () => {
    renderHook(() => useCardBalance(), inCache)
    await pass()
    const answers = async (spendingPower: number) => {
      backend.answers['GET /cards/balance'] = { spendingPower, creditLimit: spendingPower + 2000 }
      await pass(10_000)
      return shown()
    }
    // At 12500 the limit has risen by 2500, which the first top-up uses up, so 1000 is still
    // added: 13500. At 8500 the limit has fallen, and the second goes on waiting: 9500. It now
    // compares with that reading, so the rise of 1000 at 9500 counts it.
    recordCardTopUp(2500, snapshotCardBalance())
    recordCardTopUp(1000, snapshotCardBalance())
    // The first is counted; then 4000 are taken off the card, and the second is counted.
    expect([await answers(12_500), await answers(8500), await answers(9500)]).toEqual([13_500, 9500, 9500])

    // Both at once, the count and a withdrawal.
    recordCardTopUp(1000, snapshotCardBalance())
    // Lowers the starting point from 9500 to 4500, and the limit from 11500 to 6500. The reading
    // has a limit of 7500, a rise of 1000, so the top-up is counted. Without this step the limit
    // would seem to have fallen, and 6500 would be shown.
    noteCardWithdrawal(5000)
    expect(await answers(5500)).toBe(5500)
  })

  test('ends with the session, whatever comes late', async () => {
    const { unmount } = renderHook(() => useCardBalance(), inCache)
    await pass()
    const before = snapshotCardBalance()
    recordCardTopUp(2500, before)
    const slow = later()
    backend.answers['GET /cards/balance'] = slow.answer
    // Lets a poll go out that stays unanswered, so that its reading ends after the session has.
    await pass(10_000)
    unmount()
    queryClient.clear()
    expect(snapshotCardBalance()).toBeUndefined()
    await slow.settle({ spendingPower: 99_900, creditLimit: 99_900 })
    expect(snapshotCardBalance()).toBeUndefined()

    backend.answers['GET /cards/balance'] = { spendingPower: 500, creditLimit: 500 }
    renderHook(() => useCardBalance(), inCache)
    await pass()
    // The snapshot is a real reading, but one of the session before. `recordCardTopUp` compares
    // the sessions and leaves the new person's 500 alone.
    recordCardTopUp(2500, before)
    expect(shown()).toBe(500)
    await pass(10_000)
    expect(shown()).toBe(500)
  })
})

describe('a change of a card', () => {
  test('shows before the answer, comes back if it fails, and is done when the cards are read again', async () => {
    const { result } = renderHook(() => ({ cards: useCardsQuery(), transactions: useAllCardTransactionsQuery(), update: useUpdateCard() }), inCache)
    await pass()
    const slow = later()
    const reread = later()
    // Replaced only after the first reading, so the hook starts with cards while the change and
    // the second reading wait for the test.
    Object.assign(backend.answers, { 'PATCH /cards/c1': slow.answer, 'GET /cards': reread.answer })
    const settled = vi.fn()
    // A callback given to `mutate` runs after the hook's own `onSettled` has finished. That one
    // awaits the reading of the cards, which is why `settled` is not called until `reread` has its
    // answer.
    act(() => result.current.update.mutate({ cardId: 'c1', dto: { status: 'locked', limitAmount: 5000 } }, { onError: settled }))
    await pass()
    expect(cached()).toEqual([card('c1', { status: 'locked', limit: { amount: 5000, frequency: 'per30DayPeriod' } }), card('c2', { status: 'canceled' })])

    // The transactions are mounted too, but `refreshCards` leaves them out, so the cards alone are
    // read again.
    expect(await askedDuring(() => slow.settle(refused))).toEqual(['GET /cards'])
    expect(cached()?.[0]).toEqual(card('c1'))
    expect(settled).not.toHaveBeenCalled()
    await reread.settle([card('c1', { displayName: 'News' })])
    await pass()
    expect(settled).toHaveBeenCalledTimes(1)
    expect(cached()?.[0]?.displayName).toBe('News')
  })

  test('answers only for its own card, and only if it is the last one', async () => {
    queryClient.setQueryData(CARDS_QUERY_KEY, [card('c1'), card('c2')])
    const [block, unblock, other] = [later(), later(), later()]
    const { result } = renderHook(() => useUpdateCard(), inCache)
    const send = async (cardId: string, status: 'locked' | 'active', { answer }: ReturnType<typeof later>) => {
      // The answer is looked up when a request goes out. The first change of c1 already holds
      // `block` when `unblock` takes its place, and the second is sent only after `block` is
      // settled.
      backend.answers[`PATCH /cards/${cardId}`] = answer
      act(() => result.current.mutate({ cardId, dto: { status } }))
      await pass()
    }
    const statuses = () => cached()?.map(({ status }) => status)
    await send('c1', 'locked', block)
    await send('c2', 'locked', other)
    await send('c1', 'active', unblock)
    // A later change of c1 is under way, so this answer is kept as the state to fall back to and
    // does not touch the shown "active". The refusal for c2 then rolls back c2 alone.
    await block.settle(card('c1', { status: 'locked' }))
    expect(statuses()).toEqual(['active', 'locked'])
    await other.settle(refused)
    expect(statuses()).toEqual(['active', 'active'])
  })

  // The columns are the first answer, the second answer and the final status. In the second case
  // the first answer has become the fallback, so the failure of the second leads to "locked" and
  // not to the "active" from the start.
  test.each([
    ['as it was left', card('c3', { status: 'locked' }), card('c3'), 'active'],
    ['as the first one made it, if the second fails', card('c3', { status: 'locked' }), refused, 'locked'],
    ['as it was, if both fail', refused, refused, 'active'],
  ])('waits for the one before it, and the card ends %s', async (_, first, second, status) => {
    queryClient.setQueryData(CARDS_QUERY_KEY, [card('c3')])
    const answers = [later(), later()]
    let calls = 0
    Object.assign(backend.answers, { 'PATCH /cards/c3': () => answers[calls++]!.answer(), 'GET /cards': refused })
    const { result } = renderHook(() => useUpdateCard(), inCache)
    for (const wish of ['locked', 'active'] as const) act(() => result.current.mutate({ cardId: 'c3', dto: { status: wish } }))
    await pass()
    // Both changes have been made, but one request is out: the second waits its turn. The cache
    // shows the later wish all the same.
    expect([calls, cached()?.[0]?.status]).toEqual([1, 'active'])
    await answers[0]!.settle(first)
    await pass()
    expect([calls, cached()?.[0]?.status]).toEqual([2, 'active'])
    await answers[1]!.settle(second)
    await pass()
    expect(cached()?.[0]?.status).toBe(status)
  })

  test('that has failed is shown no more, though a later one of something else is under way', async () => {
    queryClient.setQueryData(CARDS_QUERY_KEY, [card('c3')])
    const [block, limit] = [later(), later()]
    const answers = [block, limit]
    backend.answers['PATCH /cards/c3'] = () => answers.shift()!.answer()
    const { result } = renderHook(() => useUpdateCard(), inCache)
    act(() => result.current.mutate({ cardId: 'c3', dto: { status: 'locked' } }))
    act(() => result.current.mutate({ cardId: 'c3', dto: { limitAmount: 700 } }))
    await pass()
    expect(cached()?.[0]).toMatchObject({ status: 'locked', limit: { amount: 700 } })
    // The fallback is the card from before both changes, which the second took over from the
    // first. The second's wish is laid over it, so the limit of 700 stays and "locked" goes.
    await block.settle(refused)
    expect(cached()?.[0]).toMatchObject({ status: 'active', limit: { amount: 700 } })
  })

  test('that waits for the one before it is never sent once its owner has signed out, nor does the next session wait', async () => {
    const [theirs, next] = [later(), later()]
    backend.answers['PATCH /cards/c3'] = theirs.answer
    const { result } = renderHook(() => useUpdateCard(), inCache)
    const change = (status: 'locked' | 'active') =>
      askedDuring(async () => {
        act(() => result.current.mutate({ cardId: 'c3', dto: { status } }))
        await pass()
      })
    expect(await change('locked')).toEqual(['PATCH /cards/c3'])
    expect(await change('active')).toEqual([])

    queryClient.clear()
    backend.answers['PATCH /cards/c3'] = next.answer
    // The new session has its own record of calls, so its change goes out at once although the old
    // one is unanswered. When that answer comes, the change that waited behind it is dropped and
    // nothing is asked.
    expect([await change('locked'), await askedDuring(() => theirs.settle(card('c3')))]).toEqual([['PATCH /cards/c3'], []])
  })

  test('keeps the limit’s rhythm, and changes nothing that it does not name', async () => {
    queryClient.setQueryData(CARDS_QUERY_KEY, [card('c1', { limit: { amount: 1, frequency: 'perDay' } })])
    // The answer is never given, so what is checked is the card as shown in advance: the new
    // amount with the old "perDay".
    backend.answers['PATCH /cards/c1'] = later().answer
    const { result } = renderHook(() => useUpdateCard(), inCache)
    act(() => result.current.mutate({ cardId: 'c1', dto: { limitAmount: 700 } }))
    await pass()
    expect(cached()).toEqual([card('c1', { limit: { amount: 700, frequency: 'perDay' } })])
  })

  test.each([
    ['a failed change', () => useUpdateCard(), { cardId: 'c1', dto: { status: 'locked' } }, 'PATCH /cards/c1', refused],
    ['a closed card', () => useCancelCard(), 'c1', 'POST /cards/c1/cancel', card('c1', { status: 'canceled' })],
    ['a new card', () => useIssueCard(), {}, 'POST /cards', card('c9')],
  ])('%s of somebody who has signed out does not reach the next person', async (_, useChange, input, call, answer) => {
    queryClient.setQueryData(CARDS_QUERY_KEY, [card('c1')])
    const slow = later()
    backend.answers[call] = slow.answer
    const { result } = renderHook(() => useChange() as unknown as { mutate: (input: unknown) => void }, inCache)
    act(() => result.current.mutate(input))
    await pass()
    // Signs the person out while the answer is outstanding. Neither the rollback nor the writing
    // of a card may then bring a list back into the empty cache.
    queryClient.clear()
    await slow.settle(answer)
    expect(cached()).toBeUndefined()
    expect(backend.asked.at(-1), 'nothing is asked as the next person').toContain(call)
    const theirs = [card('c1', { displayName: 'Theirs' })]
    queryClient.setQueryData(CARDS_QUERY_KEY, theirs)
    await pass(1000)
    expect(cached()).toEqual(theirs)
  })

  test('a new card joins the list once', async () => {
    backend.answers['POST /cards'] = card('c9')
    const { result } = renderHook(() => useIssueCard(), inCache)
    await act(() => result.current.mutateAsync())
    // The first order has ended, so this is a second request and does not join it. The backend
    // answers with the same card, whose id is already in the list, so it is not added again.
    await act(() => result.current.mutateAsync())
    expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(2)
    expect(cached()).toEqual([card('c9')])
  })
})

test.each([
  ['made a card all the same', [card('c1'), card('c9')], ['c1', 'c9']],
  ['made none', [card('c1')], 'Our side had a problem.'],
  ['cannot be looked up', refused, 'Our side had a problem.'],
])('an order that failed and %s', async (_, list, outcome) => {
  queryClient.setQueryData(CARDS_QUERY_KEY, [card('c1')])
  // The first list is read before the order and tells which cards are known, the second after the
  // failure. An id that is new in the second is taken as the order's card. If that reading fails,
  // the order's own error is passed on.
  const lists = [[card('c1')], list]
  Object.assign(backend.answers, { 'POST /cards': refused, 'GET /cards': () => lists.shift() ?? list })
  const { result } = renderHook(() => useIssueCard(), inCache)
  const end = await act(() =>
    result.current.mutateAsync().then(
      () => cached()?.map(({ id }) => id),
      ({ message }: Error) => message,
    ),
  )
  expect(end).toEqual(outcome)
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(1)
})

test('an old card that the cache had missed is not taken for the new one', async () => {
  // The cache is empty while the backend has c1. `orderCard` reads the list itself before
  // ordering, so c1 is known and the order remains failed.
  queryClient.setQueryData(CARDS_QUERY_KEY, [])
  Object.assign(backend.answers, { 'POST /cards': refused, 'GET /cards': [card('c1')] })
  const { result } = renderHook(() => useIssueCard(), inCache)
  expect(await act(() => result.current.mutateAsync().catch(({ message }: Error) => message))).toBe('Our side had a problem.')
})

test('an order without an answer may still make its card, which whoever orders meanwhile gets as well', async () => {
  const slow = later()
  Object.assign(backend.answers, { 'POST /cards': slow.answer, 'GET /cards': [card('c1')] })
  const { result } = renderHook(() => [useIssueCard(), useIssueCard()] as const, inCache)
  act(() => result.current[0].mutate())
  // A minute without an answer makes the failure a slow one. The list is then looked at every 10
  // seconds for up to two minutes, instead of once.
  await pass(60_000)
  await slow.settle(Promise.reject(new TypeError('Network request failed')))
  // Comes while the first order is still searching for its card, so it gets the same promise and
  // sends no request of its own.
  act(() => result.current[1].mutate())
  await pass(20_000)
  // The looks so far have found c1 alone. One falls within the next 10 seconds and finds c9, which
  // ends both orders.
  backend.answers['GET /cards'] = [card('c1'), card('c9')]
  await pass(10_000)
  await pass(1)
  expect(result.current.map(({ data }) => data?.id)).toEqual(['c9', 'c9'])
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(1)
})

test('number, security code and PIN are written nowhere', async () => {
  backend.answers['POST /cards/c1/secrets'] = { pan: '4528563202984821', cvc: '418', expirationMonth: '3', expirationYear: '2029' }
  const { result, unmount } = renderHook(useSetCardPin, inCache)
  await getCardSecrets('c1')
  await act(() => result.current.mutateAsync({ cardId: 'c1', pin: '2580' }))
  // The exact count shows that both calls did log something; in an empty log the search below
  // would prove nothing. It looks for the beginning of the number, so a part of it would be
  // noticed too.
  expect(log).toHaveLength(4)
  expect(log.join()).not.toMatch(/452856|418|2580/)
  unmount()
  // A finished change keeps its input, here the PIN, in the mutation cache. With a `gcTime` of 0
  // it goes once no hook holds it, by a timer that needs this moment.
  await pass(1)
  expect(queryClient.getMutationCache().getAll()).toEqual([])
})
