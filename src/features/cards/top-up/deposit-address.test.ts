// @vitest-environment jsdom
import { act, cleanup, renderHook } from '@testing-library/react'
import { useEffect } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inCache } from '@/testing/in-cache'
import { settled } from '@/testing/waiting'
import { useCardDepositAddress } from './deposit-address'

// The fake is imported inside the factory because vi.mock is moved above the file's own imports.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
// There is no navigator here, so gaining focus is played by an ordinary effect: it runs on mount
// and again when the callback changes.
vi.mock('expo-router', () => ({ useFocusEffect: (effect: () => void) => useEffect(effect, [effect]) }))

const CARDS = 'GET /cards'
const COLLATERAL = 'GET /cards/collateral'
const refused = new ApiError(500, 'Our side had a problem.', null)
const cards = [{ id: 'c1', status: 'active' }]
/**
 * Holds an address and an unfinished application at once, to show that the address wins.
 */
const there = { depositAddress: 'here', applicationStatus: 'needsVerification', tokens: [] }

beforeEach(() => queryClient.clear())
afterEach(cleanup)

/**
 * The given answers are spread last, so a test can replace the cards as well. The cache is left as
 * it is, which lets a second call in one test act as a return to the page.
 */
async function show(answers: Record<string, unknown>) {
  startBackend({ [CARDS]: cards, ...answers })
  const { result } = renderHook(useCardDepositAddress, inCache)
  await settled()
  return result
}

// The cases run in order of precedence: an address beats the application's status, and a status
// that needs verification beats the general wait. With no card, or with cards that failed to load,
// no answer for the collateral is set up.
test.each([
  ['an address is there, whatever else is said', { [COLLATERAL]: there }, 'ready'],
  ['the application lacks something', { [COLLATERAL]: { applicationStatus: 'needsVerification', tokens: [] } }, 'unverified'],
  ['the account is being set up', { [COLLATERAL]: { tokens: [] } }, 'preparing'],
  ['there is no card yet', { [CARDS]: [] }, 'loading'],
  ['the cards could not be read', { [CARDS]: refused }, 'failed'],
])('when %s, the page says so', async (_, answers, page) => {
  expect((await show(answers)).current.page).toBe(page)
})

test('who comes back from the check finds the page as things stand now', async () => {
  await show({ [COLLATERAL]: { applicationStatus: 'needsVerification', tokens: [] } })
  // The cache still holds the earlier answer at this point, so the page can change to preparing
  // only if coming back asks again.
  expect((await show({ [COLLATERAL]: { applicationStatus: 'approved', tokens: [] } })).current.page).toBe('preparing')
})

test('a failure stays until an answer comes, and a known address can be shared through the next one', async () => {
  const shown = await show({ [COLLATERAL]: refused })
  expect([shown.current.page, shown.current.isAsking]).toEqual(['failed', false])

  // Holds the answer back so that the state during the request can be looked at.
  let answer = (_: object) => {}
  startBackend({ [CARDS]: cards, [COLLATERAL]: () => new Promise((resolve) => (answer = resolve)) })
  act(() => shown.current.askAgain())
  // Asking again does not fall back to loading: the failure stays in view and isAsking alone tells
  // that a request is under way.
  await vi.waitFor(() => expect(shown.current).toMatchObject({ page: 'failed', isAsking: true }))
  answer(there)
  await settled()
  // The answer lists no tokens, and the deposit still names USDC.
  expect(shown.current).toMatchObject({ page: 'ready', deposit: { address: 'here', token: 'USDC' } })

  startBackend({ [CARDS]: cards, [COLLATERAL]: refused })
  act(() => shown.current.askAgain())
  await settled()
  // The failed request changes the page but leaves the address from the earlier answer, which the
  // screen's share button relies on.
  expect(shown.current).toMatchObject({ page: 'failed', deposit: { address: 'here' } })
})
