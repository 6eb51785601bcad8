// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { answerDialog, emptyStorage, phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
const driver = vi.hoisted(() => ({ isSubmitting: false, error: null, saveAndContinue: async (save: () => Promise<unknown>) => void (await save()) }))
vi.mock('../use-onboarding-navigation', () => ({ useOnboardingNavigation: () => driver }))

const { getFailedPasscodeAttempts, getPasscodeLocally, readLocalBiometricFlag, useAppLockStore, useSignedOutSideHeld } = await import('@/session')
const { usePasscodeSetting } = await import('./use-passcode-setting')

const { biometrics } = phone()

function open(mode: 'create' | 'restore') {
  const { result } = renderHook(() => ({ ...usePasscodeSetting(mode), isHeld: useSignedOutSideHeld() }))
  const type = (digits: string) => [...digits].forEach((digit) => act(() => result.current.type(Number(digit))))
  return { page: result, type }
}

beforeEach(() => {
  emptyStorage()
  Object.assign(biometrics, { hardware: true, enrolled: true, refuses: false })
  useAppLockStore.setState({ isLocked: false, hasUnlockedThisLaunch: false })
  service.setToken('token')
  service.setUser({ userId: 'ada' })
})

test('a refused prompt leaves the passcode stored and the offer open, with home waiting behind it', async () => {
  const { page, type } = open('create')
  type('123456123456')
  await waitFor(() => expect(page.current.offer).toMatchObject({ kind: 'face', hasFailed: false }))
  act(() => page.current.answerOffer('enabled'))
  await answerDialog('Cancel')
  await waitFor(() => expect(page.current).toMatchObject({ offer: { hasFailed: true }, isHeld: true }))
  expect(await getPasscodeLocally()).toBe('123456')
  expect(await readLocalBiometricFlag()).toBeNull()

  act(() => page.current.answerOffer('skipped'))
  await waitFor(() => expect(page.current).toMatchObject({ offer: null, isHeld: false }))
  expect(await readLocalBiometricFlag()).toBe(false)
  expect(useAppLockStore.getState().hasUnlockedThisLaunch).toBe(true)
})

test.each([
  ['no face is enrolled', { enrolled: false }],
  ['biometrics do not answer', { refuses: true }],
])('where %s nothing is offered, and the answer is no', async (_, state) => {
  Object.assign(biometrics, state)
  const { page, type } = open('create')
  type('123456123456')
  await waitFor(async () => expect(await getPasscodeLocally()).toBe('123456'))
  expect(await readLocalBiometricFlag()).toBe(false)
  expect(page.current.offer).toBeNull()
})

test('a passcode that cannot be stored closes the offer, so that the reason is seen, and can be typed again', async () => {
  const { page, type } = open('create')
  type('123456123456')
  await waitFor(() => expect(page.current.offer).not.toBeNull())
  const storage = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('Full')
  })
  act(() => page.current.answerOffer('skipped'))
  await waitFor(() => expect(page.current).toMatchObject({ offer: null, entry: { step: 'confirm', digits: '', problem: 'notSaved' } }))
  storage.mockRestore()
  type('123456')
  await waitFor(() => expect(page.current.offer).not.toBeNull())
})

test('wrong old passcodes are counted and cost no time', async () => {
  const { page, type } = open('restore')
  for (const count of [1, 2, 3, 4]) {
    type('000000')
    await waitFor(() => expect(page.current.entry).toMatchObject({ digits: '', problem: 'restoreMismatch' }))
    await waitFor(async () => expect(await getFailedPasscodeAttempts()).toBe(count))
  }
  expect(await getPasscodeLocally()).toBeNull()
})
