// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, type CardAgreements } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { labelPieces } from './label-pieces'
import { isTicked, toggled } from './ticked'
import { KycAgreementsScreen } from '.'

// The fake backend is imported inside the factory, because vi.mock is moved above the imports of
// the file and could not use them.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))

const onContinue = vi.fn()
/**
 * Not accepted unless told otherwise, and without links, so that the label is one plain text by
 * which a test can find its box.
 */
const document = (code: string, accepted = false) => ({ code, version: '2', label: `I accept ${code}.`, links: [], accepted })
/**
 * 'esign' has been accepted before in both cases; the argument decides about 'terms' and, with it,
 * whether the whole is complete.
 */
const agreements = (accepted = false): CardAgreements => ({ programme: 'p', complete: accepted, documents: [document('esign', true), document('terms', accepted)] })
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

beforeEach(() => {
  // The query client outlives a test. A list kept from the last one would hide a first reading
  // that fails.
  queryClient.clear()
  onContinue.mockClear()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(cleanup)

test('a list that cannot be read is told of once; from then on it can be read again in its place', async () => {
  startBackend({ 'GET /cards/agreements': new ApiError(500, 'Not today', null) })
  render(<KycAgreementsScreen onBack={() => {}} onContinue={onContinue} />, inApp)
  expect(await screen.findByText('Not today')).toBeTruthy()
  press('Okay')
  // Closing the alert reads the list again at once, and the backend still refuses. Waiting for
  // that shows that the second failure brings no second alert.
  await settled()
  await waitFor(() => expect(screen.queryByText('Not today')).toBeNull())
  // Changed only after that reading is over, so the list can come from 'Try again' alone.
  backend.answers['GET /cards/agreements'] = agreements()
  press('Try again')
  expect(await screen.findByText('I accept terms.')).toBeTruthy()
})

test('all documents are accepted together, the earlier ones too, and a refusal keeps what was ticked', async () => {
  startBackend({ 'GET /cards/agreements': agreements(), 'POST /cards/agreements': new ApiError(422, 'Not so fast', null) })
  render(<KycAgreementsScreen onBack={() => {}} onContinue={onContinue} />, inApp)
  fireEvent.click(await screen.findByRole('checkbox', { name: 'I accept terms.' }))
  // With 'esign' accepted earlier and 'terms' ticked now, no document is open any more, and the
  // button for all is gone.
  expect(screen.queryByRole('button', { name: 'Approve all' })).toBeNull()
  press('Continue')
  expect(await screen.findByText('Not so fast')).toBeTruthy()
  const sent = backend.asked.find((call) => call.startsWith('POST'))
  // The request names 'esign' too, although it was accepted before, and leaves out labels and
  // links.
  expect(sent).toBe('POST /cards/agreements {"programme":"p","documents":[{"code":"esign","version":"2"},{"code":"terms","version":"2"}]}')

  // Known, the list stays, whatever its next reading brings.
  Object.assign(backend.answers, { 'GET /cards/agreements': new ApiError(500, 'Not today', null), 'POST /cards/agreements': agreements(true) })
  // Closing the refusal reads the list again, which fails this time. The known list must stay, and
  // its failure must not be told.
  press('Okay')
  await settled()
  expect(screen.queryByText('Not today')).toBeNull()
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
  press('Continue')
  // The box was not touched again since the refusal, so this passes only if the tick was kept.
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
})

// Ticks are kept by code and version. Version 3 has no entry and falls back to its own `accepted`,
// which is false. The second toggle stores false instead of removing the entry.
test('a new version is another document, which is open again', () => {
  const first = document('terms')
  const ticks = toggled({}, first)
  expect([isTicked(ticks, first), isTicked(ticks, { ...first, version: '3' }), isTicked(toggled(ticks, first), first)]).toEqual([true, false, false])
})

const link = (label: string) => ({ label, url: `https://a.example/${label}` })

// In the third row 'A' is found at 9, after 'B before ', and nothing of the label is left behind
// it. 'B' is only looked for in that rest, so it counts as not named and is put at the end after a
// space.
test.each([
  ['I accept A and B.', ['A', 'B'], ['I accept ', link('A'), ' and ', link('B'), '.']],
  ['A', ['A'], [link('A')]],
  ['B before A', ['A', 'B'], ['B before ', link('A'), ' ', link('B')]],
  ['I agree.', ['Terms'], ['I agree.', ' ', link('Terms')]],
])('"%s" with links to %j', (label, links, pieces) => {
  expect(labelPieces(label, links.map(link))).toEqual(pieces)
})
