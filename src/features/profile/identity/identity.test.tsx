// @vitest-environment jsdom
import { cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react'
import { StrictMode } from 'react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, KYC_STATUS_QUERY_KEY } from '@/api'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { i18n } from '@/i18n'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { service } from '@/wallet/fake-wallet-service'
import { buildProfileKycFields } from './kyc-fields'
import { ProfileDueKycScreen } from './ProfileDueKycScreen'
import { ProfileKycScreen } from './ProfileKycScreen'
import { useEnterKycFlow } from './use-enter-kyc-flow'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
/**
 * Vitest moves vi.mock above the imports, so what its factory uses has to be hoisted too. It is an
 * object because the tests change isInFront between renders, and the mocked hook reads it anew
 * each time.
 */
const page = vi.hoisted(() => ({ isInFront: true }))
vi.mock('expo-router', () => ({ useIsFocused: () => page.isInFront, useRouter: () => ({}) }))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

/**
 * The handlers of both pages in one object, so either page can be rendered with the same spread.
 */
const does = { onBack: vi.fn(), onStartVerification: vi.fn(), onStartHostedVerification: vi.fn(), onOpenDueDiligence: vi.fn(), onContactSupport: vi.fn() }
/**
 * The names are sorted, so the expectations say which buttons exist but not in what order they
 * stand. An aria-label wins over the text.
 */
const buttons = () =>
  screen
    .getAllByRole('button')
    .map((button) => button.getAttribute('aria-label') ?? button.textContent)
    .sort()

// Mocks, query cache and focus flag are shared by the whole file. Left as they were, a cached
// status or an earlier call would decide the next test.
beforeEach(async () => {
  await i18n.changeLanguage('en')
  vi.clearAllMocks()
  queryClient.clear()
  page.isInFront = true
  service.setToken('token')
  service.setUser({ userId: 'ada' })
})
// Without it the buttons of an earlier page could still be found on the screen.
afterEach(cleanup)

test('people see what they have told, and nothing that is empty or no date', () => {
  // The blank last name and city drop out, and so does updatedAt, which is no date. A phone number
  // that cannot be formatted is kept as it was told.
  const profile = { firstName: ' Ada ', lastName: '', dateOfBirth: '1990-05-17T08:00:00Z', nationality: 'gr', phone: 'by pigeon', city: ' ', updatedAt: 'lately' }
  expect(buildProfileKycFields(profile, 'en')).toEqual([
    { id: 'fullName', value: 'Ada' },
    { id: 'dateOfBirth', value: '17.05.1990' },
    { id: 'nationality', value: 'Greece' },
    { id: 'phone', value: 'by pigeon' },
  ])
  expect(buildProfileKycFields(null, 'en')).toEqual([])
})

test('a page steps aside once for each visit, also when effects run twice', () => {
  const enter = vi.fn()
  const { rerender } = renderHook((isDue: boolean) => useEnterKycFlow(isDue, enter), { initialProps: false, wrapper: StrictMode })
  expect(enter).not.toHaveBeenCalled()
  // Due goes on, off and on again within one mount. The ref in the hook outlives these renders, so
  // the second true does not call enter.
  for (const isDue of [true, false, true]) rerender(isDue)
  expect(enter).toHaveBeenCalledOnce()
})

// The last column is true where there is no status page. For rejected the terminal flag decides:
// not final means another try, final means there is something to read.
test.each([
  ['not_started', undefined, true],
  ['rejected', false, true],
  ['rejected', true, false],
  ['pending', undefined, false],
  ['sharing_not_possible', undefined, false],
] as const)('for a card check that is %s (final: %s) the page steps aside: %s', async (status, terminal, starts) => {
  startBackend({ 'GET /kyc/rain/status': { status, terminal }, 'GET /users/me': {} })
  render(<ProfileKycScreen {...does} />, inApp)
  // Before the answer arrives there is only the placeholder, whose one button leads back.
  expect(buttons()).toEqual(['Back'])
  await settled()
  expect(does.onStartVerification).toHaveBeenCalledTimes(starts ? 1 : 0)
})

// Both status routes refuse, so the same body serves either page, whichever route it reads.
test.each([
  ['card', ProfileKycScreen],
  ['bank', ProfileDueKycScreen],
])('a %s check that cannot be read is not begun anew, and can be read again', async (_, Page) => {
  const refused = new Error('refused')
  startBackend({ 'GET /kyc/rain/status': refused, 'GET /kyc/status': refused, 'GET /users/me': {} })
  render(<Page {...does} />, inApp)
  await settled()
  await screen.findByText('Something went wrong')
  expect(buttons()).toEqual(['Back', 'Try again'])
  expect(does.onStartVerification).not.toHaveBeenCalled()
})

/**
 * By default a request is open, new and without pending checks, which makes it one for support.
 * Each test overrides only what it is about.
 */
const request = (more: object) => ({ id: 'r1', presetCode: 'video_id', status: 'requested', pendingChecks: [], createdAt: new Date().toISOString(), ...more })
/**
 * The account has a first name, so an approved page has one field to show.
 */
const due = async (status: object) => {
  startBackend({ 'GET /kyc/status': status, 'GET /kyc/rain/status': { status: 'not_started' }, 'GET /users/me': { kycProfile: { firstName: 'Ada' } } })
  render(<ProfileDueKycScreen {...does} />, inApp)
  await settled()
}

test('further requests lead to their page, or to support', async () => {
  // r1 has a pending check and gets "Verify now", r2 has none and gets "Contact support", and r3
  // is in review and is left out. That makes two cards and, with "Back", three buttons.
  await due({ status: 'approved', dueDiligence: [request({ pendingChecks: ['id'] }), request({ id: 'r2' }), request({ id: 'r3', status: 'in_progress' })] })
  expect(buttons()).toEqual(['Back', 'Contact support', 'Verify now'])
  fireEvent.click(screen.getByRole('button', { name: 'Verify now' }))
  expect(does.onOpenDueDiligence).toHaveBeenCalledWith('r1')
  // This hint belongs to r2, the request without pending checks.
  screen.getByText('Completed via support.')
  screen.getByText('Full name')
})

test('while all further requests are looked at, the check is under review', async () => {
  // The status says approved, yet the only request is in review, so the page shows pending, which
  // has no button besides "Back".
  await due({ status: 'approved', dueDiligence: [request({ status: 'in_progress' })] })
  screen.getByText('Verification under review')
  expect(buttons()).toEqual(['Back'])
})

test('requests that nobody knows of can be asked for again', async () => {
  // The answer has no dueDiligence list, which is not the same as an empty one: the first shows a
  // card with a retry, the second would show none.
  await due({ status: 'approved' })
  expect(buttons()).toEqual(['Back', 'Try again'])
})

test('whom the record calls approved is not checked anew when the check cannot be read', async () => {
  // The check fails, so the status comes from the account's kycStatus. The page is the approved
  // one, with the card for unknown requests in it.
  startBackend({ 'GET /kyc/status': new ApiError(422, '', null), 'GET /kyc/rain/status': {}, 'GET /users/me': { kycStatus: 'approved' } })
  render(<ProfileDueKycScreen {...does} />, inApp)
  await screen.findByText('Couldn’t check for pending requests')
  expect(does.onStartVerification).not.toHaveBeenCalled()
})

test('whoever was rejected for bank money can try again, or write to support', async () => {
  await due({ status: 'rejected' })
  expect(buttons()).toEqual(['Back', 'Contact support', 'Try again'])
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  // Once in all, so the page did not also start the check by itself before the press.
  expect(does.onStartVerification).toHaveBeenCalledOnce()
})

test('a card check that ends in something to do leads there once its page is in front', async () => {
  // The answer arrives while another page is in front. The status is known by then, but the effect
  // has to wait.
  page.isInFront = false
  startBackend({ 'GET /kyc/rain/status': { status: 'rejected', terminal: false }, 'GET /users/me': {} })
  const { rerender } = render(<ProfileKycScreen {...does} />, inApp)
  await settled()
  expect(does.onStartVerification).not.toHaveBeenCalled()
  page.isInFront = true
  // The mocked focus hook tells React nothing, so the change only takes hold with another render.
  rerender(<ProfileKycScreen {...does} />)
  // The handler gets the whole answer and not just the status, so the caller can choose where to
  // lead.
  expect(does.onStartVerification.mock.calls).toEqual([[{ status: 'rejected', terminal: false }]])
})

test('a refusal that is being read again is not acted upon, since it may have been lifted', async () => {
  // An update time of 1 makes the cached refusal long out of date, so the page reads again on
  // opening. Taken at its word, this refusal would lead straight into the flow.
  queryClient.setQueryData(KYC_STATUS_QUERY_KEY, { status: 'rejected', terminal: false }, { updatedAt: 1 })
  startBackend({ 'GET /kyc/rain/status': { status: 'approved' }, 'GET /users/me': {} })
  render(<ProfileKycScreen {...does} />, inApp)
  await screen.findByText('Verified by KYC')
  expect(does.onStartVerification).not.toHaveBeenCalled()
})

test('the bank page waits until it is in front, and sends a second try to the provider’s page', async () => {
  page.isInFront = false
  await due({ status: 'resubmission_required' })
  expect(does.onStartHostedVerification).not.toHaveBeenCalled()
  // Only the page is removed; the query cache stays. The second mount starts with a fresh ref and
  // may step aside.
  cleanup()
  page.isInFront = true
  render(<ProfileDueKycScreen {...does} />, inApp)
  await settled()
  // resubmission_required goes to the hosted handler, and the next line makes sure that the
  // ordinary one is left alone.
  expect(does.onStartHostedVerification).toHaveBeenCalledOnce()
  expect(does.onStartVerification).not.toHaveBeenCalled()
})
