// @vitest-environment jsdom
import { act, renderHook, waitFor } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { answerDialog, emptyStorage, phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'

// Vitest lifts this call above the imports, so the hooks and the tests share one fake wallet
// service.
vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { useAppLockStore } = await import('../app-lock-store')
const { readLocalBiometricFlag, saveBiometricEnabledLocally } = await import('../biometric-choice')
const { savePasscodeLocally } = await import('../device-passcode')
const { clearFailedPasscodeAttempts, getFailedPasscodeAttempts } = await import('../passcode-attempts')
const { useBiometricKey } = await import('./use-biometric-key')
const { usePasscodeEntry } = await import('./use-passcode-entry')

const { app, biometrics } = phone()

const isLocked = () => useAppLockStore.getState().isLocked
const prompts = () => Array.from(document.querySelectorAll('[role=alertdialog]'))

// Storage is emptied first, because the passcode and the biometric choice are saved into it right
// after. The count of wrong passcodes also lives in the memory of its module, which emptying the
// storage does not reach, so tests that end with failures clear it themselves.
beforeEach(async () => {
  document.body.replaceChildren()
  emptyStorage()
  Object.assign(biometrics, { hardware: true, enrolled: true, refuses: false })
  app.state = 'active'
  service.setToken('token')
  service.setUser({ userId: 'ada' })
  await savePasscodeLocally('123456', 'ada')
  await saveBiometricEnabledLocally(true)
  useAppLockStore.setState({ isLocked: true, hasUnlockedThisLaunch: false, suppressBiometricOnce: false })
})

function keypad() {
  const { result, unmount } = renderHook(usePasscodeEntry)
  const type = (digits: string) => [...digits].forEach((digit) => act(() => result.current.type(Number(digit))))
  // Waits for the count and then for the emptied entry. Without the second wait the next digits
  // would meet a full entry, which ignores them.
  const fail = async () => {
    const before = await getFailedPasscodeAttempts()
    type('000000')
    await waitFor(async () => expect(await getFailedPasscodeAttempts()).toBe(before + 1))
    await waitFor(() => expect(result.current).toMatchObject({ digits: '', problem: 'wrongPasscode' }))
  }
  return { entry: result, type, fail, unmount }
}

test('the third wrong passcode makes the keypad rest, and the right one then opens and forgets them', async () => {
  // Time stands still unless the test moves it. The third failure brings a rest of 5000 ms, so it
  // lasts from 1000000 until 1005000.
  const now = vi.spyOn(performance, 'now').mockReturnValue(1000000)
  const { entry, type, fail } = keypad()
  await fail()
  await fail()
  // Two failures bring a rest of 0 ms, so digits are still taken.
  type('1')
  expect(entry.current.digits).toBe('1')
  act(() => entry.current.erase())
  await fail()
  // One millisecond before the end the keypad still refuses. At 1005000 itself it takes digits
  // again, as the rest holds only while the time is below its end.
  now.mockReturnValue(1004999)
  type('1')
  expect(entry.current).toMatchObject({ digits: '', problem: 'tooManyAttempts' })
  now.mockReturnValue(1005000)
  type('123456')
  await waitFor(() => expect(isLocked()).toBe(false))
  // The unlock does not wait for the count to be cleared, so the count may reach 0 a little later.
  await waitFor(async () => expect(await getFailedPasscodeAttempts()).toBe(0))
})

test('whoever opens the lock anew, or sets the clock, waits all the same', async () => {
  const now = vi.spyOn(performance, 'now').mockReturnValue(1000000)
  const before = keypad()
  for (let times = 0; times < 3; times += 1) await before.fail()
  before.unmount()

  // The steady clock begins anew, as after a restart. The new keypad reads the kept count of 3 and
  // rests from 0 until 5000.
  now.mockReturnValue(0)
  const { entry, type } = keypad()
  // Quicker than the kept count can be read.
  type('123456')
  // The digits got in because no rest was known yet. The check waits for the count, finds the
  // keypad resting and refuses without looking at the passcode.
  await waitFor(() => expect(entry.current).toEqual(expect.objectContaining({ digits: '', problem: 'tooManyAttempts' })))
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 3_600_000)
  type('1')
  expect(entry.current.problem).toBe('tooManyAttempts')
  // An entry refused during the rest is not counted, so it stays at 3.
  expect(await getFailedPasscodeAttempts()).toBe(3)
  now.mockReturnValue(5000)
  type('123456')
  await waitFor(() => expect(isLocked()).toBe(false))
})

test('many guesses while the storage is slow are one', async () => {
  vi.useFakeTimers()
  phone().secureStorage.hangs = 'auth-passcode-attempts'
  const { entry, type } = keypad()
  type('00000')
  // Five zeros stay while the last digit changes, which makes five complete guesses, 000001 to
  // 000005, each queued behind the one before.
  for (const digit of '12345') {
    type(digit)
    act(() => entry.current.erase())
  }
  const read = vi.spyOn(Storage.prototype, 'getItem')
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  // The first guess runs once the count's reading is given up after 2 s. Its failure cannot be
  // stored either, so it counts as 6 and brings the longest rest, in which the other four end
  // before the passcode is read.
  expect(read.mock.calls.filter(([key]) => key === 'secure/auth-passcode')).toHaveLength(1)
  vi.useRealTimers()
  phone().secureStorage.hangs = ''
  await clearFailedPasscodeAttempts()
})

test('a storage that was silent once does not shut out who types the right passcode again', async () => {
  vi.useFakeTimers()
  phone().secureStorage.hangs = 'auth-passcode'
  const { entry, type } = keypad()
  type('123456')
  // The first check is given up 10 s after it began, and 1 s and 10 s are just enough to get past
  // that.
  await act(() => vi.advanceTimersByTimeAsync(1000))
  phone().secureStorage.hangs = ''
  act(() => entry.current.erase())
  type('6')
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  vi.useRealTimers()
  expect(isLocked()).toBe(false)
})

test('a digit taken back during the check spares nobody the rest', async () => {
  const { entry, type, fail } = keypad()
  await fail()
  await fail()
  type('000000')
  // The entry falls to five digits, but the running check goes on and counts the third failure.
  // The rest is set before the refusal is shown, so the next digit already meets it.
  act(() => entry.current.erase())
  await waitFor(() => expect(entry.current.problem).toBe('wrongPasscode'))
  type('1')
  expect(entry.current.problem).toBe('tooManyAttempts')
  await clearFailedPasscodeAttempts()
})

test('a passcode accepted after the sign-out leaves the app locked for the next person', async () => {
  const { type, unmount } = keypad()
  type('123456')
  unmount()
  // Nothing marks the end of a check that must stay without effect, so it simply gets time to
  // finish.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(isLocked()).toBe(true)
})

test('the prompt opens once for each lock, and a recognised face opens the app', async () => {
  // In the background the key is looked up but the one automatic try is not used up. Coming to the
  // front then spends it.
  app.state = 'background'
  const { result } = renderHook(useBiometricKey)
  await waitFor(() => expect(result.current.press).toBeDefined())
  expect(prompts()).toHaveLength(0)
  act(() => void (app.state = 'active'))
  await waitFor(() => expect(prompts()).toHaveLength(1))
  // While the prompt is open there is no key to press, so a second prompt cannot be started over
  // it.
  await waitFor(() => expect(result.current.press).toBeUndefined())
  await answerDialog('Use passcode')
  await waitFor(() => expect(result.current.press).toBeDefined())
  expect(prompts()).toHaveLength(0)
  // A press does not ask whether the automatic try is spent, so it opens the prompt again.
  act(() => result.current.press!())
  await waitFor(() => expect(prompts()).toHaveLength(1))
  await answerDialog('Recognise me')
  await waitFor(() => expect(isLocked()).toBe(false))
})

test('a device that knows no face any more loses the key for good', async () => {
  biometrics.enrolled = false
  const { result } = renderHook(useBiometricKey)
  // The key is shown although no face is enrolled, since only the prompt reports that. Its answer
  // switches the stored choice off, and the next look finds no key.
  await waitFor(() => expect(result.current.press).toBeDefined())
  act(() => result.current.press!())
  await waitFor(() => expect(result.current.press).toBeUndefined())
  expect(await readLocalBiometricFlag()).toBe(false)
  expect(isLocked()).toBe(true)
})

test.each([
  ['right after a sign-in', () => useAppLockStore.setState({ suppressBiometricOnce: true })],
  ['where the service refuses', () => void (biometrics.refuses = true)],
])('%s no prompt opens by itself', async (_, prepare) => {
  prepare()
  renderHook(useBiometricKey)
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)))
  expect(prompts()).toHaveLength(0)
  expect(isLocked()).toBe(true)
})
