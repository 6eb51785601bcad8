// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { ApiError, USER_ME_QUERY_KEY } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { emptyStorage } from '@/testing/phone'
import { DynamicRequestError, type DynamicErrorCode } from '@/wallet/dynamic-error'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
const place = vi.hoisted(() => ({ path: '/', side: '(auth)', opened: [] as string[] }))
vi.mock('expo-router', () => {
  const note = (how: string) => (route: string) => void place.opened.push(`${how} ${route}`)
  const router = { push: note('push'), replace: note('replace'), navigate: note('navigate') }
  return { useRouter: () => router, usePathname: () => place.path, useSegments: () => [place.side] }
})

const {
  markIssueCardOnHome,
  consumeIssueCardOnHome,
  noteFinishedProfile,
  savePasscodeLocally,
  useAppLockStore,
  useOnboardingStore,
  useSessionSkipStore,
  useSignedOutSideHeld,
} = await import('@/session')
const { useOnboardingNavigation } = await import('./use-onboarding-navigation')

const through = { firstName: 'Ada', username: 'ada', referralCodeApplied: true }
const ada = { userId: 'ada' }

function open(path: string, side = '(auth)') {
  Object.assign(place, { path, side })
  return renderHook(() => ({ ...useOnboardingNavigation(), isHeld: useSignedOutSideHeld() })).result
}

beforeEach(() => {
  emptyStorage()
  queryClient.clear()
  startBackend({ 'GET /users/me': through })
  place.opened = []
  useSessionSkipStore.getState().clearSessionSkips()
  useOnboardingStore.getState().resetPasscodeSaved()
  service.setToken('token')
  service.setUser(ada)
  noteFinishedProfile()
})

test.each([
  ['/verify-code', 'replace /create-profile'],
  ['/sign-in', 'replace /create-profile'],
  ['/referral-code', 'push /create-profile'],
  ['/create-profile', undefined],
])('from %s the next step opens: %s', async (path, opened) => {
  backend.answers = { 'GET /users/me': { ...through, username: '' } }
  const driver = open(path)
  await act(() => driver.current.continueAfterAuth())
  expect(place.opened).toEqual(opened ? [opened] : [])
  expect(driver.current.error).toBeNull()
})

test('the next step follows from what the save has changed, and home waits until the work is over', async () => {
  const driver = open('/passcode')
  const held: boolean[] = []
  await act(() =>
    driver.current.saveAndContinue(async () => {
      await savePasscodeLocally('123456', 'ada')
      useAppLockStore.getState().unlock()
      useSessionSkipStore.setState({ signUpIntent: true })
      await Promise.resolve()
      held.push(driver.current.isHeld)
      return ada
    }),
  )
  expect(place.opened).toEqual(['push /add-passkey'])
  expect(held).toEqual([true])
  expect(driver.current.isHeld).toBe(false)
  await act(() => driver.current.skipCurrentStep('passkey'))
  // The tabs open on home by themselves; before they are there, nobody can be sent to it.
  expect(place.opened).toHaveLength(1)
})

test('within the tabs home is opened, unless it has already gone on to issuing a card', async () => {
  await savePasscodeLocally('123456', 'ada')
  const driver = open('/kyc/done', '(home)')
  await act(() => driver.current.skipCurrentStep('kyc'))
  expect(place.opened).toEqual(['navigate /(home)'])
  markIssueCardOnHome()
  consumeIssueCardOnHome(false)
  await act(() => driver.current.continueOnboarding())
  expect(place.opened).toHaveLength(1)
})

test('when the session has been faster, home is not taken away again', async () => {
  await savePasscodeLocally('123456', 'ada')
  place.path = '/verify-code'
  place.side = '(auth)'
  const { result, unmount } = renderHook(useOnboardingNavigation)
  const tabs = renderHook(useSignedOutSideHeld).result
  unmount()
  const held: boolean[] = []
  backend.answers = { 'GET /users/me': () => (held.push(tabs.current), through) }
  await act(() => result.current.continueAfterAuth())
  expect(held).toEqual([false])
})

test('whoever goes back during a save has been led on already', async () => {
  Object.assign(place, { path: '/date-of-birth', side: '(auth)' })
  const { result, unmount } = renderHook(useOnboardingNavigation)
  const save = vi.fn(async () => (unmount(), ada))
  await act(() => result.current.saveAndContinue(save))
  expect(save).toHaveBeenCalled()
  expect(place.opened).toEqual([])
})

test('a second press saves nothing', async () => {
  const driver = open('/create-profile')
  const save = vi.fn(async () => ada)
  await act(() => Promise.all([driver.current.saveAndContinue(save), driver.current.saveAndContinue(save), driver.current.continueOnboarding()]))
  expect(save).toHaveBeenCalledTimes(1)
  expect(place.opened).toEqual(['push /passcode'])
})

const dynamic = (code: DynamicErrorCode) => new DynamicRequestError({ code, operation: 'updateUser', message: code })

test.each([
  ['a closed passkey prompt', dynamic('passkeyCancelled'), null],
  ['a taken tag', dynamic('tagTaken'), 'This Ulvera tag is already taken. Please choose another.'],
  ['too many tries', new ApiError(429, 'Slow down', null), 'Too many requests. Please wait a moment and try again.'],
  ['what the backend refuses', new ApiError(409, 'This tag has just been taken.', null), 'This tag has just been taken.'],
  ['anything else', new Error('invalid'), 'Could not save your information. Please try again.'],
])('after a failed save the screen hears of it, and the person reads: %s', async (_, failure, message) => {
  const driver = open('/create-profile')
  await act(() => expect(driver.current.saveAndContinue(() => Promise.reject(failure))).rejects.toBe(failure))
  expect(driver.current).toMatchObject({ error: message, isSubmitting: false, isHeld: false })
  expect(place.opened).toEqual([])
  await act(() => driver.current.continueOnboarding())
  expect(driver.current.error).toBeNull()
})

test('a backend that does not answer counts with its last word', async () => {
  vi.useFakeTimers()
  queryClient.setQueryData(USER_ME_QUERY_KEY, { ...through, username: '' })
  backend.answers = { 'GET /users/me': new Error('No answer') }
  const driver = open('/referral-code')
  await act(async () => {
    void driver.current.completeReferralCodeStep()
    await vi.advanceTimersByTimeAsync(1000)
  })
  expect(backend.asked).toHaveLength(5)
  expect(place.opened).toEqual(['push /create-profile'])
  vi.useRealTimers()
})

test('whoever is signed out meanwhile is led to no step', async () => {
  const driver = open('/create-profile')
  await act(() => driver.current.saveAndContinue(async () => (service.signOut(), ada)).catch(() => {}))
  expect(place.opened).toEqual([])
})

test("another person's wallet says nothing about the passcode", async () => {
  useOnboardingStore.setState({ walletPasswordFacts: { userId: 'theo', isPasswordEncrypted: true, hasManagedWalletPassword: false } })
  const driver = open('/referral-code')
  await act(() => driver.current.continueOnboarding())
  expect(place.opened).toEqual(['push /passcode'])
})
