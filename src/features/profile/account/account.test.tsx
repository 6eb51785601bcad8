// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, type DueKycStatus } from '@/api'
import { queryClient } from '@/api/query-client'
import { backend, startBackend } from '@/api/client/fake-backend'
import { i18n } from '@/i18n'
import { useAppLockStore } from '@/session'
import { inApp } from '@/testing/in-app'
import { settled } from '@/testing/waiting'
import { useToastStore } from '@/ui/toast-store'
import { DynamicRequestError } from '@/wallet/dynamic-error'
import { service } from '@/wallet/fake-wallet-service'

// Vitest lifts these mocks above the imports, so their factories load the fakes themselves instead
// of using imported names.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
// The page always counts as focused. The router is an empty object, so a screen that called one of
// its methods would fail.
vi.mock('expo-router', () => ({ useIsFocused: () => true, useRouter: () => ({}) }))
// Requests end in the fake backend, which answers from a table and lists each call in
// backend.asked.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
// Switches on the phone row and the change of tag, whatever the app's flags say. All other flags
// keep their real values.
vi.mock('@/platform/feature-flags', async (actual) => ({ ...(await actual<object>()), PHONE_DISABLED: false, ULVERA_TAG_CHANGE_ENABLED: true }))

const { ProfileAccountScreen, ProfileEmailScreen, ProfilePhoneScreen, ProfilePreferredNameScreen, ProfileUlveraTagScreen } = await import('../screens')
const { bankCheckStatus } = await import('./bank-check-status')

const onBack = vi.fn()
/**
 * Waits for the button to appear. A text must match the whole name, a pattern only a part of it.
 */
const button = (name: string | RegExp) => screen.findByRole('button', { name })
/**
 * Acts like a person who takes their time: it moves the clock on by a second, waits until the
 * button is enabled, then clicks. The clock stands still until the next press, and afterEach gives
 * the real one back.
 */
const press = async (name: string | RegExp) => {
  // Presses too close to each other count as one.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000)
  await waitFor(async () => expect((await button(name)).getAttribute('aria-disabled')).not.toBe('true'))
  fireEvent.click(await button(name))
}
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
/**
 * Puts in the whole text as one change, not letter by letter.
 */
const type = (name: string, value: string) => fireEvent.change(field(name), { target: { value } })
/**
 * Reads the toast from its store and not from the page; undefined if there is none.
 */
const told = () => useToastStore.getState().current?.message
const me = { firstName: 'Ada', lastName: 'Berg', username: 'ada', email: 'ada@ulvera.example' }

// The query cache, the toast store, the fake service and the lock outlive a test, so each one
// starts by setting them back.
beforeEach(async () => {
  await i18n.changeLanguage('en')
  onBack.mockReset()
  queryClient.clear()
  useToastStore.setState({ current: null })
  startBackend({ 'GET /users/me': me })
  service.setToken('token')
  service.setUser({ userId: 'ada' })
  useAppLockStore.getState().unlock()
  service.auth.updateUser.mockReset()
  service.auth.verifyUserUpdateOtp.mockReset()
})
afterEach(() => {
  cleanup()
  vi.restoreAllMocks()
})

/**
 * The status is what the cases vary; the other fields only complete the shape.
 */
const request = (status: string, ...pendingChecks: string[]) => ({ id: 'r', presetCode: 'video_id', createdAt: '', status, pendingChecks })

// The cases give the order of precedence: a request that waits for the person, then one in review,
// then the status of the check itself. The second and third are approved and still show something
// else.
test.each<[string, Partial<DueKycStatus>, DueKycStatus['status']]>([
  ['the check itself', { status: 'rejected', dueDiligence: [] }, 'rejected'],
  ['a request in review, even after an approval', { status: 'approved', dueDiligence: [request('in_progress')] }, 'pending'],
  [
    'a request that waits for the person, before all others',
    { status: 'approved', dueDiligence: [request('in_progress'), request('requested')] },
    'resubmission_required',
  ],
])('bank transfers show %s', (_, record, status) => {
  expect(bankCheckStatus(record as DueKycStatus)).toBe(status)
})

const nothing = () => {}
const rows = { onPreferredNamePress: nothing, onUlveraTagPress: nothing, onPhonePress: nothing, onEmailPress: nothing, onKycPress: nothing, onDueKycPress: nothing }

test('what could not be read is neither "Not set" nor a check to begin', async () => {
  const paths = ['GET /users/me', 'GET /kyc/status', 'GET /kyc/rain/status']
  // A refusal, unlike an empty answer, leaves the screen without any record.
  startBackend(Object.fromEntries(paths.map((path) => [path, new ApiError(403, 'No.', null)])))
  render(<ProfileAccountScreen {...rows} onBack={onBack} onSignOut={vi.fn()} onCloseAccount={vi.fn()} />, inApp)
  await settled()
  // Without this, the missing texts below would prove nothing, as they are also missing before any
  // request was made.
  expect(backend.asked).toEqual(expect.arrayContaining(paths))
  expect(screen.queryAllByText(/Not set|Begin verification/)).toEqual([])

  // Now the record is read and empty, so name, tag, phone and email are all truly not set. The two
  // checks get different answers, which shows that each row reads its own: the card's comes first,
  // then the one for bank transfers.
  backend.answers = { 'GET /users/me': {}, 'GET /kyc/status': { status: 'not_started' }, 'GET /kyc/rain/status': { status: 'approved' } }
  await act(() => queryClient.refetchQueries())
  expect(await screen.findAllByText('Not set')).toHaveLength(4)
  expect(screen.getAllByText(/Begin verification|Verified/).map(({ textContent }) => textContent)).toEqual(['Verified', 'Begin verification'])
})

test('a refused log-out or closing is told and can be tried again, and one that works leaves the page alone', async () => {
  const onSignOut = vi.fn(() => Promise.reject(new Error('logout timed out')))
  // The first closing is refused. The second never ends, which holds the row in its busy state for
  // the checks after the loop.
  const onCloseAccount = vi
    .fn<() => Promise<void>>()
    .mockRejectedValueOnce(new ApiError(409, 'No.', null))
    .mockReturnValue(new Promise(() => {}))
  render(<ProfileAccountScreen {...rows} {...{ onBack, onSignOut, onCloseAccount }} />, inApp)

  await press('Log Out')
  expect(await screen.findByText('Could not sign out. Please try again.')).toBeTruthy()
  await press('Done')

  for (const attempt of [1, 2]) {
    // The pattern is anchored and minds the case, so it finds the row, whose name may go on with
    // its subtitle, and not the dialog's "Close account".
    await press(/^Close Account/)
    await press('Close account')
    await waitFor(() => expect(onCloseAccount).toHaveBeenCalledTimes(attempt))
    if (attempt > 1) break
    expect(await screen.findByText('Could not close the account. Please try again.')).toBeTruthy()
    await press('Done')
  }
  expect(screen.getByText('Close account?')).toBeTruthy()
  // While the closing is under way, neither Escape nor Cancel may take the question away.
  fireEvent.keyUp(document, { key: 'Escape' })
  fireEvent.click(await button('Cancel'))
  expect(screen.getByText('Close account?')).toBeTruthy()
  expect(onBack).not.toHaveBeenCalled()
})

test('a name that comes late fills its fields, and nothing is saved before', async () => {
  // Stands in until the request is made, then becomes the function that lets its answer through,
  // so the test decides when the record arrives.
  let arrive = (_: unknown) => {}
  backend.answers = { 'GET /users/me': () => new Promise((resolve) => (arrive = resolve)), 'PATCH /users/me': new TypeError('Network request failed') }
  render(<ProfilePreferredNameScreen onBack={onBack} />, inApp)
  type('First name', ' Adele ')
  // The done key would save without the button, so it is tried as well while the record is still
  // awaited.
  fireEvent.keyDown(field('Last name'), { key: 'Enter' })
  expect((await button('Save')).getAttribute('aria-disabled')).toBe('true')
  await act(async () => arrive(me))
  await waitFor(() => expect(field('Last name').value).toBe('Berg'))

  await press('Save')
  expect(await screen.findByText('Could not update your name. Please try again.')).toBeTruthy()
  // A failed save leaves the text just as typed, blanks included.
  expect(field('First name').value).toBe(' Adele ')
  backend.answers['PATCH /users/me'] = { ...me, firstName: 'Adele' }
  await press('Save')
  expect(await screen.findByText('Your preferred name has been updated')).toBeTruthy()
  // The request has the trimmed first name and the last name from the record, which nobody typed.
  // It is also the last call, so the new name in the cache came from the answer and not from
  // another read.
  expect(backend.asked.at(-1)).toBe('PATCH /users/me {"firstName":"Adele","lastName":"Berg"}')
  expect(queryClient.getQueryData(['users', 'me'])).toMatchObject({ firstName: 'Adele' })
})

test("one's own tag needs no claim, and a refused one is told", async () => {
  // Only race_tag has an answer to its check. The person's own tag can be saved further down
  // without one.
  startBackend({ 'GET /users/me': me, 'GET /usernames/check/race_tag': { available: true }, 'POST /usernames': new ApiError(409, 'This tag is taken.', null) })
  render(<ProfileUlveraTagScreen onBack={onBack} />, inApp)
  await waitFor(() => expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('ada'))
  // Capitals and the exclamation mark do not survive: the field shows race_tag below.
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Race_Tag!' } })
  await press('Save')
  await waitFor(() => expect(told()).toBeTruthy())
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('race_tag')

  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'ada' } })
  await press('Save')
  expect(await screen.findByText('Your Ulvera tag has been changed')).toBeTruthy()
  // The one claim is the refused one; saving "ada" sent none.
  expect(backend.asked.filter((call) => call.startsWith('POST'))).toHaveLength(1)
})

test("a tag whose claim lost its answer is one's own", async () => {
  startBackend({ 'GET /users/me': me, 'GET /usernames/check/race_tag': { available: true } })
  // The claim works at the backend, but its answer is lost. The record has the new tag from here
  // on, and a second claim would be refused as taken.
  backend.answers['POST /usernames'] = () => {
    backend.answers['GET /users/me'] = { ...me, username: 'race_tag' }
    backend.answers['POST /usernames'] = new ApiError(409, 'This tag is taken.', null)
    return new TypeError('Network request failed')
  }
  render(<ProfileUlveraTagScreen onBack={onBack} />, inApp)
  await waitFor(() => expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('ada'))
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'race_tag' } })
  await press('Save')
  await waitFor(() => expect(told()).toBeTruthy())
  // Gives the screen time to read the record again, so that race_tag becomes the current tag.
  await settled()
  // Can only succeed without a claim, since the backend would now answer with a conflict.
  await press('Save')
  expect(await screen.findByText('Your Ulvera tag has been changed')).toBeTruthy()
})

/**
 * The wallet service's two answers to an update: a code has to be typed first, or the change is
 * already made.
 */
const codeNeeded = { isEmailVerificationRequired: true, isSmsVerificationRequired: true }
const noCodeNeeded = { isEmailVerificationRequired: false, isSmsVerificationRequired: false }
const wrongCode = new DynamicRequestError({ code: 'invalidCode' as never, operation: 'verifyUserUpdateOtp', message: 'wrong' })

test('an address is asked for in its plain form, its code may fail, and what was typed is still there', async () => {
  render(<ProfileEmailScreen onBack={onBack} />, inApp)
  await waitFor(() => expect(field('Current email').value).toBe(me.email))
  // Differs from the address on record only in capitals and blanks, so it must be recognised as
  // the same and never reach the service.
  type('Email address', ' ADA@ulvera.example ')
  await press('Continue')
  await waitFor(() => expect(told()).toBe('This is already your email address'))
  expect(service.auth.updateUser).not.toHaveBeenCalled()

  // Takes the first message away, so that an empty store further down means that no new one came.
  useToastStore.setState({ current: null })
  service.auth.updateUser.mockResolvedValue(codeNeeded as never)
  service.auth.verifyUserUpdateOtp.mockRejectedValue(wrongCode)
  type('Email address', ' New@ulvera.example ')
  await press('Continue')
  fireEvent.change(await screen.findByLabelText('One-time code'), { target: { value: '123456' } })
  await press('Okay')
  // Sent in lower case and without blanks, although the field keeps what was typed, as the last
  // lines show.
  expect(service.auth.updateUser.mock.calls).toEqual([[{ email: 'new@ulvera.example' }]])
  // The form of the code has told it already.
  expect(told()).toBeUndefined()
  // On the code step, back leads to the fields and does not leave the page.
  await press('Back')
  expect(field('Email address').value).toBe(' New@ulvera.example ')
  expect(onBack).not.toHaveBeenCalled()
})

test('a code that was taken counts, even if its answer was lost', async () => {
  service.auth.updateUser.mockResolvedValue(codeNeeded as never)
  // The service takes the code and puts the address on the user, then fails all the same. The
  // screen has to go by the user's credentials and not by the error.
  service.auth.verifyUserUpdateOtp.mockImplementation(async () => {
    service.setUser({ userId: 'ada', verifiedCredentials: [{ id: 'c1', format: 'email', email: 'new@ulvera.example' }] })
    throw wrongCode
  })
  render(<ProfileEmailScreen onBack={onBack} />, inApp)
  type('Email address', 'new@ulvera.example')
  await press('Continue')
  fireEvent.change(await screen.findByLabelText('One-time code'), { target: { value: '123456' } })
  expect(await screen.findByText('Your email has been updated')).toBeTruthy()
})

test('a number is compared in its plain form, and one that needs no code is changed at once', async () => {
  // The service keeps the national digits and the country apart, and the field shows them joined
  // as +1 202 555 0123.
  service.setUser({ userId: 'ada', phoneNumber: '2025550123', country: 'us' })
  render(<ProfilePhoneScreen onBack={onBack} />, inApp)
  expect(field('Phone number').value).toBe('+1 202 555 0123')
  // The entry starts out filled with the current number, so it can be sent unchanged, and it is
  // refused as the same one.
  await press('Continue')
  await waitFor(() => expect(told()).toBe('This is already your phone number'))

  service.auth.updateUser.mockResolvedValue(noCodeNeeded as never)
  // The first text box is the current number, which can't be edited; the last one is the entry.
  fireEvent.change(screen.getAllByRole('textbox').at(-1)!, { target: { value: '2025550143' } })
  await press('Continue')
  expect(await screen.findByText('Your phone number has been updated')).toBeTruthy()
  // Country and national digits go out as two fields, with no +1 in the number.
  expect(service.auth.updateUser.mock.calls).toEqual([[{ phoneNumber: '2025550143', country: 'US' }]])
  // The code step never showed, and closing the success sheet is what leaves the page, exactly
  // once.
  await press('Done')
  expect(onBack).toHaveBeenCalledOnce()
})
