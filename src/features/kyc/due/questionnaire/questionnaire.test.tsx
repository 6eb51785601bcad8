// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { startBackend } from '@/api/client/fake-backend'
import { inApp } from '@/testing/in-app'
import { useDueKycStore } from '../due-store'
import { KycOccupationScreen } from '.'

// The screen reaches the fake backend through the real API code; only the HTTP layer is replaced.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))

/**
 * `hidden` lets the query find the switch even where it counts as hidden from assistive
 * technology.
 */
const isOn = () => screen.getByRole('switch', { hidden: true }).getAttribute('aria-checked')

test('an answer that is changed while the first ones are on their way is not passed off as handed in', async () => {
  useDueKycStore.getState().set({ requirements: [{ templateId: 'f', questions: [{ id: 'office', title: 'An office?', schema: { type: 'boolean' } }] }] })
  // Will hold the resolver of the pending request, so the test chooses when the answer arrives.
  let take = (_: object) => {}
  startBackend({ 'POST /kyc/questionnaires': () => new Promise((resolve) => (take = resolve)) })
  const onContinue = vi.fn()
  render(<KycOccupationScreen onBack={() => {}} onContinue={onContinue} />, inApp)
  fireEvent.click(screen.getByRole('button', { name: 'Continue' }))
  // Clicked while the request is still open: "false" has been sent, and the screen now shows
  // "true".
  fireEvent.click(screen.getByRole('switch'))
  expect(isOn()).toBe('true')
  // The tree that comes back no longer has the questionnaire, so the "false" that was sent is what
  // counts, and the switch must return to it.
  take({ requirements: [{ category: 'SELFIE' }] })
  await screen.findByText(/already been handed in/)
  expect(isOn()).toBe('false')
  expect(onContinue).not.toHaveBeenCalled()
})
