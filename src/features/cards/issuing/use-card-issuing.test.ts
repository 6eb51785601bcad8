// @vitest-environment jsdom
import { cleanup, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, USER_ME_QUERY_KEY } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inCache } from '@/testing/in-cache'
import { pass } from '@/testing/waiting'
import { useCardPinStore } from '../card-pin-store'
import { useCards } from '../use-cards'
import { useCardIssuing } from './use-card-issuing'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const card = { id: 'c1', type: 'virtual', status: 'active', last4: '4821', expirationMonth: '3', expirationYear: '2029', createdAt: '2024-05-02T09:30:00.000Z' }
/**
 * The delay runs on the fake clock, so an answer comes only when a test lets that time pass.
 */
const after = (ms: number, answer: unknown) => () => new Promise((resolve) => setTimeout(resolve, ms, answer))

/**
 * The person is put into the cache before the hook mounts: the order reads the name once and is
 * not repeated if it comes later. Strict mode runs the effects twice, which is how a second order
 * would show.
 */
async function order(answer: unknown) {
  startBackend({ 'POST /cards': answer, 'GET /cards': [] })
  queryClient.setQueryData(USER_ME_QUERY_KEY, { firstName: 'Ada', lastName: 'Berg' })
  const drawn = renderHook(useCardIssuing, { ...inCache, reactStrictMode: true })
  // Lets further time pass rather than going to a fixed moment, so the steps of a test add up.
  const at = async (ms: number) => {
    await pass(ms)
    const { phase, cardId, backBlocked } = drawn.result.current
    return [phase, cardId, backBlocked ? 'held' : 'free']
  }
  await pass()
  return { ...drawn, at }
}

// The query cache and the PIN store outlive a test, so both are emptied.
beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
  useCardPinStore.setState({ pinPendingCardIds: [] })
})
afterEach(() => {
  // Unmounting comes first, while the hook's clearTimeout still reaches the fake clock.
  cleanup()
  vi.useRealTimers()
})

test('a quick answer is held back until the card has been seen, and one order goes out', async () => {
  const { at } = await order(after(1000, card))
  // The card has been there since 1000 ms, but the phase waits for 3800: 3700 here and 100 below.
  expect(await at(3700)).toEqual(['issuing', 'c1', 'held'])
  expect(await at(100)).toEqual(['ready', 'c1', 'free'])
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toEqual(['POST /cards {"type":"virtual","displayName":"ADA BERG"}'])
})

test('a failure frees the person at once, silence after half a minute, and a card may still come', async () => {
  const { at } = await order(after(1000, new ApiError(409, 'No.', {})))
  expect(await at(1100)).toEqual(['issuing', undefined, 'free'])
  cleanup()
  const late = await order(after(40_000, card))
  // 29,900 and 100 make the 30 seconds after which back is freed. The answer itself comes at
  // 40,000, within the last step.
  expect(await late.at(29_900)).toEqual(['issuing', undefined, 'held'])
  expect(await late.at(100)).toEqual(['issuing', undefined, 'free'])
  expect(await late.at(10_100)).toEqual(['ready', 'c1', 'free'])
})

test('whoever leaves without an answer and orders again gets that card, and no second one', async () => {
  const { unmount } = await order(after(40_000, card))
  // Stands for a page that lists the cards; it has to notice the new one through the refresh on
  // unmount.
  const home = renderHook(useCards, inCache)
  await pass(31_000)
  backend.answers['GET /cards'] = [card]
  unmount()
  await pass()
  expect(home.result.current).toHaveLength(1)
  const again = renderHook(useCardIssuing, inCache)
  // 31,000 and 9000 reach the answer to the first order. The second mount has by then been open
  // longer than the 3800 ms a card is shown being made.
  await pass(9000)
  expect(again.result.current).toMatchObject({ phase: 'ready', cardId: 'c1' })
  // The hook's own guard lasts for one mount, so it cannot be what prevents a second order here.
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(1)
})

test('a card that comes after the person has left still asks for its PIN', async () => {
  const { unmount } = await order(after(40_000, card))
  await pass(31_000)
  unmount()
  await pass(9000)
  expect(useCardPinStore.getState().pinPendingCardIds).toEqual(['c1'])
})
