// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { HomeScreen } from './HomeScreen'

// The screen counts as focused throughout, and its router has no methods.
vi.mock('expo-router', () => ({ useRouter: () => ({}), useIsFocused: () => true }))
// HomeFrame adds this height to the room at the end of the page.
vi.mock('@/navigation', () => ({ TAB_BAR_HEIGHT: 62 }))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

// The client is shared by the tests, so an answer cached in one would still be there in the next.
beforeEach(() => queryClient.clear())
afterEach(cleanup)

const nothing = () => {}

test.each([
  ['a first card is offered to whoever has none', [], 1],
  ['while nobody knows whether there are cards, none is offered', new ApiError(500, 'Our side had a problem.', null), 0],
])('%s', async (_, cards, offers) => {
  startBackend({ 'GET /cards': cards })
  render(<HomeScreen onDeposit={nothing} onSend={nothing} onSwap={nothing} onOpenCard={nothing} onNewCard={nothing} onSeeAll={nothing} />, inApp)
  await settled()
  // An offer that the screen still holds back is aria-hidden, and a query by role skips it. An
  // empty list is an answer, so there the button is found.
  expect(screen.queryAllByRole('button', { name: 'Get' })).toHaveLength(offers)
})
