// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { answerDialog, emptyStorage, phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'

// The hook under test gets the same fake module as the `service` imported above, so what a test
// sets there is what the hook reads.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))
/**
 * Hoisted together with the mocks, because their factory needs it. It runs the save and lets a
 * rejection through, which is how the `catch` in the hook's `save` is reached. `isSubmitting`
 * stays false, so no digit or answer is held back by it.
 */
const driver = vi.hoisted(() => ({ isSubmitting: false, error: null, saveAndContinue: async (save: () => Promise<unknown>) => void (await save()) }))
vi.mock('../use-onboarding-navigation', () => ({ useOnboardingNavigation: () => driver }))

const { clearFailedPasscodeAttempts, getFailedPasscodeAttempts, getPasscodeLocally, noteFinishedProfile, readLocalBiometricFlag, useAppLockStore, useSignedOutSideHeld } =
  await import('@/session')
const { usePasscodeSetting } = await import('./use-passcode-setting')

const { biometrics } = phone()

/**
 * Renders the hook beside the hold on the signed-out side, so that one snapshot shows both. Each
 * digit gets its own `act`: state and effects settle before the next one. In create mode
 * '123456123456' fills the first entry, then the confirmation.
 */
function open(mode: 'create' | 'restore') {
  const { result } = renderHook(() => ({ ...usePasscodeSetting(mode), isHeld: useSignedOutSideHeld() }))
  const type = (digits: string) => [...digits].forEach((digit) => act(() => result.current.type(Number(digit))))
  return { page: result, type }
}

// Storage, biometrics, the lock store and the service outlive a test, so each one starts by
// setting them again.
beforeEach(() => {
  emptyStorage()
  Object.assign(biometrics, { hardware: true, enrolled: true, refuses: false })
  useAppLockStore.setState({ isLocked: false, hasUnlockedThisLaunch: false })
  service.setToken('token')
  service.setUser({ userId: 'ada' })
  noteFinishedProfile()
})

// The passcode is kept before the prompt is asked, so a refusal there fails only the second half
// of the save. The offer then stays, marked as failed, and its presence keeps the hold. The flag
// is null while unanswered and false once declined.
test('a refused prompt leaves the passcode stored and the offer open, with home waiting behind it', async () => {
  const { page, type } = open('create')
  type('123456123456')
  await waitFor(() => expect(page.current.offer).toMatchObject({ kind: 'face', hasFailed: false }))
  act(() => page.current.answerOffer('enabled'))
  await answerDialog('Cancel')
  await waitFor(() => expect(page.current).toMatchObject({ offer: { hasFailed: true }, isHeld: true }))
  expect(await getPasscodeLocally()).toBe('123456')
  expect(await readLocalBiometricFlag()).toBeNull()

  // A passcode is stored by now. This second save gets past the check for an existing one only
  // because the hook remembers that it stored it itself.
  act(() => page.current.answerOffer('skipped'))
  await waitFor(() => expect(page.current).toMatchObject({ offer: null, isHeld: false }))
  expect(await readLocalBiometricFlag()).toBe(false)
  expect(useAppLockStore.getState().hasUnlockedThisLaunch).toBe(true)
})

test.each([
  ['no face is enrolled', { enrolled: false }],
  ['biometrics do not answer', { refuses: true }],
])('where %s nothing is offered, and the answer is no', async (_, state) => {
  // Has to be set before the typing, since the completed confirmation is what starts the search
  // for an offer.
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
  // Broken only once the offer is open, so it is the save that fails. That happens before the
  // choice is being kept, hence the offer closes instead of being marked as failed.
  const storage = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('Full')
  })
  act(() => page.current.answerOffer('skipped'))
  await waitFor(() => expect(page.current).toMatchObject({ offer: null, entry: { step: 'confirm', digits: '', problem: 'notSaved' } }))
  storage.mockRestore()
  // Six digits are enough: a refusal empties `digits` but keeps the step and `first`, which they
  // have to repeat.
  type('123456')
  await waitFor(() => expect(page.current.offer).not.toBeNull())
})

test('a passcode that was typed before a long absence is not stored after it', async () => {
  const { page, type } = open('create')
  type('123456123456')
  await waitFor(() => expect(page.current.offer).not.toBeNull())
  // The clock stands still, then jumps by 300,000 ms, five minutes, between leaving and returning.
  // It is real again before the offer is answered.
  const now = vi.spyOn(Date, 'now').mockReturnValue(Date.now())
  phone().app.state = 'background'
  now.mockReturnValue(Date.now() + 300_000)
  phone().app.state = 'active'
  now.mockRestore()
  act(() => page.current.answerOffer('skipped'))
  await waitFor(() => expect(page.current.offer).toBeNull())
  expect(await getPasscodeLocally()).toBeNull()
})

describe('an earlier passcode', () => {
  const { waas } = service.wallets

  beforeEach(async () => {
    // The tests below compare exact counts, so counting starts from zero.
    await clearFailedPasscodeAttempts()
    service.setWallets([{ id: 'w1', address: 'A1', chain: 'SOL' }])
    waas.getWalletRecoveryState.mockResolvedValue({ walletReadyState: 'encrypted', isPasswordEncrypted: true } as never)
    waas.unlockWallet.mockRejectedValue(new Error('Wrong password'))
  })

  test('costs the same time as on the lock when it is wrong, also once the page has been emptied', async () => {
    // A frozen clock keeps the wait after the third wrong passcode from running out by itself.
    const now = vi.spyOn(performance, 'now').mockReturnValue(1000000)
    const { page, type } = open('restore')
    for (const count of [1, 2, 3]) {
      type('000000')
      await waitFor(() => expect(page.current.entry).toMatchObject({ digits: '', problem: 'restoreMismatch' }))
      expect(await getFailedPasscodeAttempts()).toBe(count)
    }
    // Restarting empties the entry but not the wait, which lives outside the reducer. The next
    // digit is refused at once, and is taken when the clock stands 5,000 ms later.
    act(() => page.current.send({ does: 'restart' }))
    type('1')
    expect(page.current.entry).toMatchObject({ digits: '', problem: 'tooManyAttempts' })
    now.mockReturnValue(1005000)
    type('1')
    expect(page.current.entry.digits).toBe('1')
    expect(await getPasscodeLocally()).toBeNull()
  })

  // A failed request says nothing about the passcode, so the hook reports `notChecked` before it
  // gets to counting a wrong one.
  test('costs nothing where nobody could check it', async () => {
    waas.unlockWallet.mockRejectedValue(new Error('Network request failed'))
    const { page, type } = open('restore')
    type('000000')
    await waitFor(() => expect(page.current.entry).toMatchObject({ digits: '', problem: 'notChecked' }))
    expect(await getFailedPasscodeAttempts()).toBe(0)
  })
})
