// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { useReferralStore } from '@/features/referral'
import { i18n } from '@/i18n'
import { inCache } from '@/testing/in-cache'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
/**
 * Hoisted together with the mock that hands it out. The hook gets this one object at each render,
 * so tests change its fields instead of replacing it.
 */
const driver = vi.hoisted(() => ({ isSubmitting: false, error: null as string | null, clearError: () => {}, completeReferralCodeStep: vi.fn(async () => {}) }))
vi.mock('../use-onboarding-navigation', () => ({ useOnboardingNavigation: () => driver }))

const { useAccessCode } = await import('./use-access-code')

const APPLY = 'POST /users/me/referral-code'
/**
 * An entry can go on with the body after method and path, hence the comparison by its beginning.
 */
const applied = () => backend.asked.filter((call) => call.startsWith(APPLY))
const refused = (rejection: string) => new ApiError(422, 'No.', { rejection })

/**
 * `form` is the holder and not its content, since `current` changes with each render. `proceed`
 * comes back even while a request hangs, which the last test relies on.
 */
function open() {
  const { result, rerender, unmount } = renderHook(useAccessCode, inCache)
  return { form: result, rerender, unmount, type: (code: string) => act(() => result.current.type(code)), proceed: () => act(async () => result.current.proceed()) }
}

beforeEach(async () => {
  await i18n.changeLanguage('en')
  queryClient.clear()
  startBackend()
  // A new mock function for each test, so that its calls are counted from 0.
  Object.assign(driver, { error: null, completeReferralCodeStep: vi.fn(async () => {}) })
  useReferralStore.setState({ attributedCode: null })
})

test('when the next step does not open, Continue tries that again and leaves the code alone', async () => {
  const { form, type, proceed, rerender } = open()
  type('ab12')
  await proceed()
  // A plain object tells nobody of a change, so the hook sees the error only after the rerender.
  driver.error = 'Network error.'
  rerender()
  expect(form.current.message).toEqual({ text: 'Network error.', isGood: false })
  // The code has been applied by now, so typing no longer changes it. It stands in capitals
  // although "ab12" was typed.
  type('other')
  expect(form.current.code).toBe('AB12')
  await proceed()
  // Two presses, one application: the second press repeats only the step that failed.
  expect(applied()).toHaveLength(1)
  expect(driver.completeReferralCodeStep).toHaveBeenCalledTimes(2)
  expect(useReferralStore.getState().attributedCode).toBe('AB12')
})

// The numbers count applications and steps onward after two presses. Only "already_bound" is
// final, so its second press goes on: 1 and 1. The others send the code again: 2 and 0. A
// rejection that the form does not know is told as a programme out of reach.
test.each([
  ['self_referral', 'This is your own code. Enter the code of the partner who invited you.', 2, 0],
  ['already_bound', 'Your account already has an inviter. A code can only be added once.', 1, 1],
  ['anything_else', 'We could not reach the referral programme. Your code has not been used — try again in a moment.', 2, 0],
])('refused as %s, a second press applies or goes on', async (rejection, text, applies, goesOn) => {
  backend.answers = { [APPLY]: refused(rejection) }
  const { form, type, proceed } = open()
  type('AB12')
  await proceed()
  expect(form.current.message).toEqual({ text, isGood: false })
  await proceed()
  expect(applied()).toHaveLength(applies)
  expect(driver.completeReferralCodeStep).toHaveBeenCalledTimes(goesOn)
  // Even where the person goes on, a refused code is not noted as the one that brought them.
  expect(useReferralStore.getState().attributedCode).toBeNull()
})

// Neither failure tells whether the code was taken, since the request may have got through before
// things broke. The text therefore promises nothing, unlike the one for an unknown rejection
// above.
test.each([new TypeError('Network request failed'), new ApiError(500, 'Internal Server Error', null)])(
  'after "%s" nobody says that the code has not been used, and the next try tells',
  async (failure) => {
    backend.answers = { [APPLY]: failure }
    const { form, type, proceed } = open()
    type('AB12')
    await proceed()
    expect(form.current.message).toEqual({ text: 'We could not reach the referral programme. Try again in a moment.', isGood: false })
    backend.answers = { [APPLY]: refused('already_bound') }
    // This press learns that the account already has an inviter, and only the next one goes on.
    await proceed()
    await proceed()
    expect(driver.completeReferralCodeStep).toHaveBeenCalledTimes(1)
  },
)

test('only a code known to be wrong holds Continue back', async () => {
  const check = 'POST /referral/codes/validate'
  backend.answers = { [check]: { valid: false } }
  const { form, type } = open()
  expect(form.current.canContinue).toBe(false)
  type('GHOST01')
  // The check has not answered yet, and a check under way does not hold the button back.
  expect(form.current.canContinue).toBe(true)
  await waitFor(() => expect(form.current.canContinue).toBe(false))
  backend.answers = { [check]: new Error('No answer') }
  type('BROKEN55')
  // The button is on and the message empty before the check as well, so the test first waits until
  // the request has gone out.
  await waitFor(() => expect(backend.asked).toContain(`${check} {"code":"BROKEN55"}`))
  await waitFor(() => expect(form.current).toMatchObject({ canContinue: true, message: null }))
})

test('an answer that comes after the form was left goes nowhere', async () => {
  let answer = () => {}
  backend.answers = { [APPLY]: () => new Promise<void>((resolve) => (answer = resolve)) }
  const { type, proceed, unmount } = open()
  type('AB12')
  await proceed()
  unmount()
  expect(backend.last?.signal?.aborted).toBe(true)
  // The answer is given in spite of the abort, so that a late one is put to the test too.
  await act(async () => answer())
  expect(driver.completeReferralCodeStep).not.toHaveBeenCalled()
})
