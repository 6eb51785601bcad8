// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError } from '@/api/client/api-error'
import { startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { useAppLockStore } from './app-lock-store'
import { rewriteAuthReturnPath } from './auth-return-path'
import { performCloseAccount } from './close-account'
import { savePasscodeLocally } from './device-passcode'
import { useOnboardingStore } from './onboarding-store'
import { consumeIssueCardOnHome, markIssueCardOnHome, useSessionSkipStore } from './session-skips'
import { performSignOut } from './sign-out'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/platform/crash-reports', () => ({ reportMessage: vi.fn(), addBreadcrumb: vi.fn() }))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)

const storage = phone().secureStorage
const ME = ['users', 'me']
const passcodeHere = () => localStorage.getItem('secure/auth-passcode') !== null

async function signIn(userId: string): Promise<void> {
  service.setUser({ userId })
  service.setToken(`${userId}’s token`)
  queryClient.setQueryData(ME, userId)
  useSessionSkipStore.getState().skipPasskeyForSession()
  useAppLockStore.getState().unlock()
  await savePasscodeLocally('111111', userId)
}

const left = () => ({
  me: queryClient.getQueryData(ME),
  passkey: useSessionSkipStore.getState().passkey,
  hasUnlocked: useAppLockStore.getState().hasUnlockedThisLaunch,
  passcodeSaved: useOnboardingStore.getState().passcodeSavedThisSession,
})
const everything = (me: string) => ({ me, passkey: true, hasUnlocked: true, passcodeSaved: true })
const NOTHING = { me: undefined, passkey: false, hasUnlocked: false, passcodeSaved: false }

const answerClosing = (answer: unknown) => startBackend({ 'DELETE /users/me': answer })
const refused = new ApiError(409, 'money left', null)

beforeEach(async () => {
  answerClosing(null)
  localStorage.setItem('documents/install-marker', '')
  service.auth.logout = vi.fn(async () => service.signOut())
  await signIn('ada')
})

afterEach(() => {
  vi.useRealTimers()
  storage.hangs = ''
  service.setLoadState({ status: 'ready' })
  service.signOut()
})

test('signing out leaves nothing of the person but the passcode of this device', async () => {
  await performSignOut()
  expect(left()).toEqual(NOTHING)
  expect(passcodeHere()).toBe(true)
})

test('a passcode that is still being saved at the sign-out spares the next person none', async () => {
  const saved = savePasscodeLocally('222222', 'ada')
  service.signOut()
  await saved
  expect(left()).toEqual(NOTHING)
})

test('a refused log-out changes nothing and reaches the caller', async () => {
  service.auth.logout = vi.fn(() => Promise.reject(new Error('no')))
  await expect(performSignOut()).rejects.toMatchObject({ code: 'logoutFailed' })
  expect(left()).toEqual(everything('ada'))
})

test('a storage that never answers keeps nobody signed in', async () => {
  vi.useFakeTimers()
  storage.hangs = '*'
  const signedOut = performSignOut()
  await vi.advanceTimersByTimeAsync(3000)
  await signedOut
  expect(left()).toEqual(NOTHING)
})

test.each([
  ['cleans up then', () => {}, undefined],
  ['cleans up after a refreshed token too', () => service.setToken('newer'), undefined],
  [
    'leaves the next person alone',
    async () => {
      service.signOut()
      await signIn('bob')
    },
    'bob',
  ],
])('a log-out that lands late %s', async (_, meanwhile, me) => {
  vi.useFakeTimers()
  let land = () => {}
  service.auth.logout = vi.fn(() => new Promise<never>((resolve) => (land = resolve as () => void)))
  const failure = expect(performSignOut()).rejects.toThrow('logout timed out')
  await vi.advanceTimersByTimeAsync(8000)
  await failure
  expect(left()).toEqual(everything('ada'))
  await meanwhile()
  land()
  await vi.advanceTimersByTimeAsync(0)
  expect(left()).toEqual(me ? everything(me) : NOTHING)
})

test('a session that passes from one person straight to the next leaves nothing behind', () => {
  service.setToken('bob’s token')
  expect(left()).toEqual(everything('ada'))
  service.setUser({ userId: 'bob' })
  expect(left()).toEqual(NOTHING)
})

test('a session that ends by itself during a sign-out takes nobody else with it', async () => {
  vi.useFakeTimers()
  service.ui.auth.hide.mockReturnValueOnce(new Promise<never>(() => {}))
  const signedOut = performSignOut()
  await vi.advanceTimersByTimeAsync(1000)
  service.signOut()
  await signIn('bob')
  await vi.advanceTimersByTimeAsync(1000)
  await signedOut
  expect(service.auth.logout).not.toHaveBeenCalled()
  expect(left()).toEqual(everything('bob'))
})

test('a session that the service ends is cleaned up as well', () => {
  service.signOut()
  expect(left()).toEqual(NOTHING)
})

test('while the service loads anew the token is only away for a moment', () => {
  service.setLoadState({ status: 'loading' })
  service.setToken(null)
  expect(left()).toEqual(everything('ada'))
  service.setToken('again')
  service.setLoadState({ status: 'ready' })
  expect(left()).toEqual(everything('ada'))
  service.setLoadState({ status: 'loading' })
  service.setToken(null)
  service.setLoadState({ status: 'ready' })
  expect(left()).toEqual(NOTHING)
})

test('the marks of a sign-in under way stay, and bring the person back to its screen', () => {
  service.signOut()
  const { setAuthInProgress, setSignUpIntent } = useSessionSkipStore.getState()
  setAuthInProgress(true)
  expect(rewriteAuthReturnPath('ulvera://')).toBe('/sign-in')
  setSignUpIntent(true)
  service.setToken(null)
  expect(['', '/', 'Ulvera:///?code=1', '/profile', 'ulvera://pay/bob'].map(rewriteAuthReturnPath)).toEqual([
    ...Array(3).fill('/sign-in?intent=signup'),
    '/profile',
    'ulvera://pay/bob',
  ])
})

test('a step that fails does not keep the others from cleaning up', async () => {
  vi.spyOn(useOnboardingStore.getState(), 'resetPasscodeSaved').mockImplementation(() => {
    throw new Error('no')
  })
  await performSignOut()
  expect(left()).toEqual({ ...NOTHING, passcodeSaved: true })
})

test('an account that the backend keeps changes nothing', async () => {
  answerClosing(refused)
  await expect(performCloseAccount()).rejects.toThrow('money left')
  expect(service.auth.logout).not.toHaveBeenCalled()
  expect([left(), passcodeHere()]).toEqual([everything('ada'), true])
})

test('a closed account leaves no passcode here, even if the log-out is refused', async () => {
  service.auth.logout = vi.fn(() => Promise.reject(new Error('no')))
  await performCloseAccount()
  expect(passcodeHere()).toBe(false)
})

test.each([
  ['a closed account leaves no passcode', null, undefined, false],
  ['the next person keeps theirs', null, 'bob', true],
  ['a refusal leaves it', refused, undefined, true],
])('whoever closes their account, and whose session is over before the answer: %s', async (_, answer, next, isKept) => {
  answerClosing(async () => {
    service.signOut()
    if (next) await signIn(next)
    return answer
  })
  await performCloseAccount().catch(() => {})
  expect([left(), passcodeHere()]).toEqual([next ? everything(next) : NOTHING, isKept])
})

test('home opens the issuing of a card once, and not for somebody who has one', () => {
  expect(consumeIssueCardOnHome(false)).toBe(false)
  markIssueCardOnHome()
  expect([consumeIssueCardOnHome(false), consumeIssueCardOnHome(false)]).toEqual([true, false])
  markIssueCardOnHome()
  expect([consumeIssueCardOnHome(true), consumeIssueCardOnHome(false)]).toEqual([false, false])
})
