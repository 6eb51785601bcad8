// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { getMe, type UserMe } from '@/api'
import { inCache } from '@/testing/in-cache'
import { emptyStorage, phone } from '@/testing/phone'
import { pass } from '@/testing/waiting'
import { service } from '@/wallet/fake-wallet-service'

/**
 * Mock factories are lifted above the other statements, so the function that one of them uses has
 * to be lifted too.
 */
const { reportMessage } = vi.hoisted(() => ({ reportMessage: vi.fn() }))
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/platform/crash-reports', () => ({ reportMessage, addBreadcrumb: vi.fn() }))

const { savePasscodeLocally } = await import('./device-passcode')
const { useOnboardingStore } = await import('./onboarding-store')
const { useSessionSkipStore } = await import('./session-skips')
const { useSession } = await import('./use-session')

const storage = phone().secureStorage
const ada = { userId: 'ada' }
const through: UserMe = { firstName: 'Ada', username: 'ada', referralCodeApplied: true }

/**
 * What the backend answers. The fetch stub reads it at the time of the call, so a test may replace
 * it until then.
 */
let me: () => Promise<Response>
let asked: number
/**
 * The value of each render, because result.current shows just the last one and would hide a state
 * that lasts a single frame.
 */
let drawn: ReturnType<typeof useSession>[]

const mount = () =>
  renderHook(() => {
    const session = useSession()
    drawn.push(session)
    return session
  }, inCache).result

const reports = () => reportMessage.mock.calls.map(([message]) => message)
/**
 * Token and person come in one act; a token alone would leave bootStall.user true.
 */
const signIn = () =>
  act(() => {
    service.setToken('token')
    service.setUser(ada)
  })

beforeEach(async () => {
  vi.useFakeTimers()
  reportMessage.mockClear()
  emptyStorage()
  storage.hangs = storage.refuses = ''
  drawn = []
  asked = 0
  me = async () => Response.json(through)
  vi.stubGlobal('fetch', () => {
    asked += 1
    return me()
  })
  service.auth.logout = vi.fn(async () => service.signOut())
  service.auth.refreshUser = vi.fn(async () => service.auth.authenticatedUser)
  await savePasscodeLocally('111111', 'ada')
  // Set after savePasscodeLocally, so that the save made for the setup cannot leave
  // passcodeSavedThisSession true.
  useOnboardingStore.setState({ _hasHydrated: true, passcodeSavedThisSession: false })
})

afterEach(async () => {
  act(() => service.signOut())
  service.setLoadState({ status: 'ready' })
  // Has to run before the real clock returns, which would drop the pending fake timers unfired.
  await vi.runOnlyPendingTimersAsync()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('somebody who is through gets in at the start, with one request for all who ask', async () => {
  signIn()
  const uses = [mount(), mount(), mount()]
  expect(uses[0]!.current).toMatchObject({ isLoading: true, session: null })
  await pass()
  await pass()
  expect(uses.map(({ current }) => [current.isLoading, current.session])).toEqual(Array(3).fill([false, 'token']))
  // The three hooks have clocks of their own but share the cache, hence a single fetch.
  expect(asked).toBe(1)
})

test('home never flashes up before somebody who still has steps to do, and loading never comes back', async () => {
  me = () => new Promise((resolve) => setTimeout(() => resolve(Response.json({ referralCodeApplied: false })), 50))
  const use = mount()
  await pass()
  expect(use.current).toMatchObject({ isLoading: false, isAuthenticated: false })
  // The start has settled by now, so what is collected from here on belongs to the sign-in alone.
  drawn = []
  signIn()
  await pass()
  await pass()
  await pass(50)
  expect(use.current.isAuthenticated).toBe(true)
  // Looks at each render since the sign-in: neither a session nor isLoading may turn up, even for
  // one frame, while the answer takes its 50 ms.
  expect(drawn.filter(({ session, isLoading }) => session || isLoading)).toEqual([])
})

test('a step decided now counts now', async () => {
  me = async () => Response.json({ ...through, referralCodeApplied: false })
  signIn()
  const use = mount()
  await pass()
  await pass()
  expect(use.current.session).toBeNull()
  act(() => useSessionSkipStore.getState().markReferralCodeBound())
  // No time passes after the mark, so the session has to follow from the store itself and not from
  // another answer of the backend.
  expect(use.current.session).toBe('token')
})

test.each([
  ['the backend refuses the record', () => void (me = async () => new Response('', { status: 500 }))],
  ['the passcode cannot be looked up', () => void (storage.refuses = '*')],
])('a person who is through gets in although %s', async (_, fail) => {
  fail()
  signIn()
  const use = mount()
  await pass(5000)
  expect(use.current.session).toBe('token')
})

test('home waits until somebody has looked for the passcode', async () => {
  storage.hangs = '*'
  signIn()
  const use = mount()
  await pass(5000)
  // The record has arrived, so me is false, but an unanswered passcode lookup has no shorter limit
  // of its own and keeps the session null.
  expect(use.current).toMatchObject({ session: null, bootStall: { me: false, passcode: true } })
})

test('whoever has chosen another passcode is asked no more for the one that the wallet refused', async () => {
  signIn()
  const use = mount()
  await pass()
  await pass()
  expect(use.current.session).toBe('token')
  act(() => useOnboardingStore.getState().setWalletPasswordFacts({ userId: 'ada', isPasswordEncrypted: true, hasManagedWalletPassword: false, refusesPasscode: true }))
  expect(use.current.session).toBeNull()
  // The test touches nothing but the passcode here, so this save alone has to bring the session
  // back.
  await act(() => savePasscodeLocally('222222', 'ada'))
  await pass()
  expect(use.current.session).toBe('token')
})

test('a service that never loads is waited for 20 s, by each who asks', async () => {
  service.setLoadState({ status: 'loading' })
  const first = mount()
  await pass(19999)
  expect(first.current.isLoading).toBe(true)
  // Mounted at 19999 ms. One ms later the first hook has waited its 20000 and the second only 1,
  // so the second ends at 39999.
  const second = mount()
  await pass(1)
  expect([first.current.isLoading, second.current.isLoading]).toEqual([false, true])
  await pass(20000)
  expect(second.current.isLoading).toBe(false)
  // The wait for the service ends well before the watchdog's 60000 ms, so nothing is given up and
  // nothing reported.
  expect(reports()).toEqual([])
})

test('a storage that never answers ends on the signed-out side, with one report', async () => {
  // Hydration has no time limit of its own, so only the watchdog can end this start. Without a
  // token it reports a stuck session and signs nobody out.
  useOnboardingStore.setState({ _hasHydrated: false })
  const uses = [mount(), mount()]
  await pass(60000)
  expect(uses.map(({ current }) => current.isLoading)).toEqual([false, false])
  expect(reports()).toEqual(['Session stuck: boot_no_session'])
})

test('a token without its person is given up after 60 s, with one report', async () => {
  // With the refresh failing, the user stays null behind a token and the start cannot settle.
  service.auth.refreshUser = vi.fn(() => Promise.reject(new Error('no')))
  act(() => service.setToken('token'))
  const uses = [mount(), mount()]
  // The watchdog fires at 60000 ms and starts the sign-out; the other 2000 leave it time to
  // finish.
  await pass(62000)
  expect(uses.map(({ current }) => [current.isLoading, current.isAuthenticated])).toEqual(Array(2).fill([false, false]))
  expect(reports()).toEqual(['Auto sign-out: boot_timeout'])
})

// After 5000 ms the record counts as late, and a passcode from before is then enough to get in.
// With one chosen in this session, or with none, only the watchdog at 60000 ends the wait; it ends
// the loading for both, but without a passcode the session stays null.
test.each([
  ['within seconds whoever has a passcode here gets in', () => {}, 5000, 'token'],
  ['whoever has only just chosen one waits for a minute', () => useOnboardingStore.setState({ passcodeSavedThisSession: true }), 60_000, 'token'],
  ['without one nobody slips past their steps', emptyStorage, 60_000, null],
])('a silent backend signs nobody out: %s', async (_, prepare, patience, session) => {
  prepare()
  me = () => new Promise(() => {})
  signIn()
  const use = mount()
  // Looks on both sides of the limit: at 4500 and 5500 ms, or at 59500 and 60500.
  await pass(patience - 500)
  expect(use.current).toMatchObject({ isLoading: true, session: null })
  await pass(1000)
  expect(use.current).toMatchObject({ isLoading: false, session })
  // When the watchdog fires with me as the only thing awaited, it logs a warning and leaves the
  // session alone.
  expect(service.auth.logout).not.toHaveBeenCalled()
  expect(asked).toBe(1)
})

test('a person who goes missing behind the token leaves home, and comes back to it', async () => {
  signIn()
  const use = mount()
  await pass()
  await pass()
  // Replaced before the person vanishes, so that a refresh brings back a new object with the same
  // id.
  service.auth.refreshUser = vi.fn(async () => {
    service.setUser({ ...ada })
    return ada
  })
  act(() => service.setUser(null))
  // The token still stands, so this is no sign-out: the session goes because the person is null,
  // and isLoading stays false because the start had settled.
  expect(use.current).toMatchObject({ session: null, isLoading: false })
  await pass(200)
  await pass()
  expect(use.current.session).toBe('token')
  // Complete before, incomplete now and still authenticated is what gets reported. The person's
  // return adds no second report.
  expect(reports()).toEqual(['Auto sign-out: onboarding_reverted'])
})

test('a storage that refuses counts as read', async () => {
  storage.refuses = '*'
  // A fresh copy of the store has to read the storage itself; beforeEach has set _hasHydrated by
  // hand on the one imported above.
  vi.resetModules()
  const { useOnboardingStore } = await import('./onboarding-store')
  await pass()
  expect(useOnboardingStore.getState()._hasHydrated).toBe(true)
})

test('a request that finds nobody there leaves a sign-in under way alone', async () => {
  signIn()
  mount()
  await pass()
  act(() => service.signOut())
  useSessionSkipStore.getState().setSignUpIntent(true)
  // Called directly, as the hook's own query is switched off without a token. The 3000 ms give a
  // sign-out that it might set off time to show.
  void getMe().catch(() => {})
  await pass(3000)
  expect(service.auth.logout).not.toHaveBeenCalled()
  expect(useSessionSkipStore.getState().signUpIntent).toBe(true)
})
