// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, CARDS_QUERY_KEY, USER_ME_QUERY_KEY, type UserMe } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { clearSessionSkips, markIssueCardOnHome } from '@/session'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { useSheetOpenStore } from '@/ui'
import { useFirstCardOrder } from './use-first-card-order'
import { useTopUpHint } from './use-top-up-hint'

/**
 * Vitest lifts the mock factories above the imports, so the object they share must be hoisted as
 * well. The tests steer focus through isInFront and read the visited addresses from push.
 */
const route = vi.hoisted(() => ({ isInFront: true, push: vi.fn() }))
// Focus is read from the object during each render. Changing isInFront alone therefore tells a
// hook nothing until it is rendered again.
vi.mock('expo-router', () => ({ useRouter: () => route, useIsFocused: () => route.isInFront }))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const refused = new ApiError(500, 'Our side had a problem.', null)
const card = { id: 'c1', type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029' }
const hintWanted: UserMe = { firstName: 'Ada', featureFlags: { isCardTopUpShow: true } }
const rich = {
  'GET /users/me': hintWanted,
  'GET /portfolio': { balances: [{ token: 'SOL', amount: '1', decimals: 0, marketValueUsd: '5' }] },
  'GET /cards': [card],
  'GET /cards/balance': { spendingPower: 0, creditLimit: 0 },
  'GET /cards/collateral': { depositAddress: 'there', tokens: [] },
}

/**
 * Sets how many sheets count as open. The act wrapper lets the hook take in the new count before
 * the next expectation.
 */
const sheets = (count: number) => act(() => useSheetOpenStore.setState({ count }))

/**
 * Starts the backend with its answers before the hook is drawn, so that the first requests already
 * find them, and returns once things have settled.
 */
async function show<Result>(hook: () => Result, answers: Record<string, unknown>) {
  startBackend(answers)
  const drawn = renderHook(hook, inCache)
  await settled()
  return drawn
}

// The query cache, the session and the sheet store live outside the tests and would carry over.
// Object.assign keeps the same route object, which the mock holds on to, and gives it an empty
// push.
beforeEach(() => {
  Object.assign(route, { isInFront: true, push: vi.fn() })
  queryClient.clear()
  clearSessionSkips()
  useSheetOpenStore.setState({ count: 0 })
})

test('the hint waits for other sheets, and then only the person closes it', async () => {
  // Set before the hook is drawn, or the hint could open before the other sheet counts.
  useSheetOpenStore.setState({ count: 1 })
  const { result } = await show(useTopUpHint, rich)
  expect(result.current.open).toBe(false)
  sheets(0)
  expect(result.current.open).toBe(true)
  // Its own sheet counts, too.
  sheets(1)
  // Taking the cards away removes a reason for the hint while it is open, and it must stay
  // nonetheless.
  act(() => queryClient.setQueryData(CARDS_QUERY_KEY, []))
  expect(result.current.open).toBe(true)
})

test.each([
  ['the answer', { ...hintWanted, firstName: 'Ada Maria', featureFlags: { isCardTopUpShow: false } }, 'Ada Maria'],
  ['a failure', refused, 'Ada'],
])('"Later" counts at once, and %s brings nothing back', async (_, answer, firstName) => {
  const { result } = await show(useTopUpHint, { ...rich, 'PATCH /users/me': answer })
  act(() => result.current.onLater())
  // Checked before the PATCH has settled: the flag is already false, while the name is still the
  // old one.
  expect(queryClient.getQueryData(USER_ME_QUERY_KEY)).toEqual({ firstName: 'Ada', featureFlags: { isCardTopUpShow: false } })
  await settled()
  // A success takes over the name from the answer, "Ada Maria". A failure keeps "Ada", and does
  // not turn the flag back to true.
  expect(queryClient.getQueryData(USER_ME_QUERY_KEY)).toEqual({ firstName, featureFlags: { isCardTopUpShow: false } })
  // One PATCH that carries the flag alone, also after the failure: it is not sent a second time.
  expect(backend.asked.filter((call) => call.startsWith('PATCH'))).toEqual(['PATCH /users/me {"featureFlags":{"isCardTopUpShow":false}}'])
  expect(result.current.open).toBe(false)
})

test.each([
  ['that can be funded from the wallet', { depositAddress: 'there', tokens: [] }, '/card/c1/funds?flow=add'],
  ['that is still being set up', {}, '/card/c1/top-up?flow=add'],
])('"Top up" leads to the first card, one %s', async (_, collateral, address) => {
  // The same card c1 in both cases: only the presence of a deposit address decides between the
  // funds page and the top-up page.
  const { result } = await show(useTopUpHint, { ...rich, 'GET /cards/collateral': collateral })
  act(() => result.current.onTopUp())
  expect(route.push.mock.calls).toEqual([[address]])
})

/**
 * Leaves the screen and returns to it, with a render for each step so that the hook sees both
 * changes of focus.
 */
const comeBack = (rerender: () => void) => {
  for (const isInFront of [false, true]) {
    route.isInFront = isInFront
    rerender()
  }
}

test('after an approved check, issuing opens once the cards are known to be none, and never twice', async () => {
  markIssueCardOnHome()
  const { rerender } = await show(useFirstCardOrder, { 'GET /cards': refused })
  comeBack(rerender)
  // A list that failed does not say that there are no cards, so even a return to the screen opens
  // nothing.
  expect(route.push).not.toHaveBeenCalled()

  backend.answers['GET /cards'] = []
  void queryClient.refetchQueries({ queryKey: CARDS_QUERY_KEY })
  await settled()
  comeBack(rerender)
  // The list of calls holds a single entry although the screen was left and entered again after
  // the opening. The order differs from run to run, so only the start of the address is compared.
  expect(route.push.mock.calls).toEqual([[expect.stringMatching(/^\/open-card\/issuing\?order=/)]])
})

test('somebody with a card is led nowhere, also when it is gone later', async () => {
  markIssueCardOnHome()
  const { rerender } = await show(useFirstCardOrder, { 'GET /cards': [card] })
  // The list is empty now, as it is for somebody without cards, but a card has been seen before.
  // The mark must not lead to issuing any more.
  act(() => queryClient.setQueryData(CARDS_QUERY_KEY, []))
  comeBack(rerender)
  expect(route.push).not.toHaveBeenCalled()
})
