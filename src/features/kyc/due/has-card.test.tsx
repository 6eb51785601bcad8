// @vitest-environment jsdom
import { cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, test, vi } from 'vitest'
import { CARDS_QUERY_KEY } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { DueKycIntroScreen } from './DueKycIntroScreen'
import { DueKycResultScreen } from './DueKycResultScreen'

vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))

afterEach(cleanup)

const card = { id: 'c', type: 'virtual', status: 'active', last4: '1234', expirationMonth: '1', expirationYear: '2030', createdAt: '2026-01-01' }

test.each([
  ['has a card is promised none', [card], 'One more verification', 0],
  ['has none', [], 'Verify your identity', 2],
  ['has canceled theirs', [{ ...card, status: 'canceled' }], 'Verify your identity', 2],
  ['may have one', undefined, 'Verify your identity', 2],
])('who %s, and the words stay when the list changes', async (_, known, title, promises) => {
  queryClient.clear()
  queryClient.setQueryData(CARDS_QUERY_KEY, known, { updatedAt: 1 })
  startBackend({ 'GET /cards': known?.length ? [] : [card] })
  const nothing = () => {}
  render(
    <>
      <DueKycIntroScreen onBack={nothing} onStart={nothing} onUseHosted={nothing} />
      <DueKycResultScreen verdict="approved" onDone={nothing} onRetry={nothing} />
    </>,
    inApp,
  )
  await settled()
  screen.getByText(title)
  expect(screen.queryAllByText(/Get a virtual card|Your card and account are on the way/)).toHaveLength(promises)
})
