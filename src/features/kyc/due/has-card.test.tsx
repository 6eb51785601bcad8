// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { CARDS_QUERY_KEY } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { KycIntroScreen } from '../pages'
import { DueKycIntroScreen } from './DueKycIntroScreen'
import { DueKycResultScreen } from './DueKycResultScreen'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))

afterEach(cleanup)

const nothing = () => {}
const card = { id: 'c', type: 'virtual', status: 'active', last4: '1234', expirationMonth: '1', expirationYear: '2030', createdAt: '2026-01-01' }

test.each([
  ['has one', [card], 'One more verification'],
  ['has none', [], 'Verify your identity'],
  ['has canceled theirs', [{ ...card, status: 'canceled' }], 'Verify your identity'],
  ['may have one', undefined, 'Verify your identity'],
])('the bank check promises no card to who %s, and its words stay when the list changes', async (_, known, title) => {
  queryClient.clear()
  // The list is dated to 1970, so it counts as old and is read again. Undefined stores nothing,
  // which makes the case where nobody knows yet.
  queryClient.setQueryData(CARDS_QUERY_KEY, known, { updatedAt: 1 })
  // The backend contradicts the cache: a list with an entry is answered with none, an empty or
  // unknown one with an active card. A title that followed the news would change.
  startBackend({ 'GET /cards': known?.length ? [] : [card] })
  render(
    <>
      <DueKycIntroScreen onBack={nothing} onStart={nothing} onUseHosted={nothing} />
      <DueKycResultScreen verdict="approved" onDone={nothing} onRetry={nothing} />
    </>,
    inApp,
  )
  await settled()
  screen.getByText(title)
  // Both pages are drawn together, so this covers the words of the intro and of the success page.
  expect(screen.queryAllByText(/card/i)).toEqual([])
})

test('the card’s own check does', () => {
  // `hasCard` is left out here, while the due-diligence intro passes true or false. The shared
  // page then speaks of the card.
  render(<KycIntroScreen onBack={nothing} onStart={nothing} />, inApp)
  for (const promise of ['Get a virtual card', /^Unlock your virtual card/]) screen.getByText(promise)
})
