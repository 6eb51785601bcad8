// @vitest-environment jsdom
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { phone } from '@/testing/phone'
import { service } from '@/wallet/fake-wallet-service'
import { useOnboardingStore } from './onboarding-store'
import { openWalletBehind } from './wallet-password'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { waas, embedded } = service.wallets
/**
 * Makes a new rejection at each call, like a phone without a network.
 */
const offline = async () => Promise.reject(new Error('Network request failed'))
const refusesPasscode = () => useOnboardingStore.getState().walletPasswordFacts.refusesPasscode
const MINUTE = 60_000

beforeEach(() => {
  vi.useFakeTimers()
  phone()
  service.setToken('ada’s token')
  service.setUser({ userId: 'ada' })
  // Resetting also drops the answers and counts that the test before has left on these shared
  // mocks.
  for (const call of [embedded.getWallet, embedded.createWallet, service.auth.refreshUser, waas.getWalletRecoveryState]) call.mockReset().mockImplementation(offline)
})
afterEach(() => vi.useRealTimers())

test('a wallet that could not even be found at the unlock is asked until it answers, seldom enough for a long flight', async () => {
  void openWalletBehind('123456', 'ada')
  await vi.advanceTimersByTimeAsync(MINUTE)
  // From here on the wallet is found, but its state still cannot be asked.
  service.setWallets([{ id: 'w', address: 'a', chain: 'SOL' }])
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  // Over these ten minutes a try every 20 s would already make 30 calls, so the pauses must be
  // longer than that.
  expect(waas.getWalletRecoveryState.mock.calls.length).toBeLessThan(25)
  // A missing network says nothing about the passcode, so it must not count as a refusal.
  expect(refusesPasscode()).toBeFalsy()

  service.auth.refreshUser.mockImplementation(async () => service.auth.authenticatedUser)
  waas.getWalletRecoveryState.mockImplementation(async () => ({ walletReadyState: 'encrypted', isPasswordEncrypted: true }) as never)
  waas.unlockWallet.mockRejectedValue(Object.assign(new Error('Wrong password'), { status: 422 }))
  // One minute must be enough to notice that the network is back, which also limits how long the
  // pauses may grow.
  await vi.advanceTimersByTimeAsync(MINUTE)
  expect(refusesPasscode()).toBe(true)
})

test('whoever has left is asked about no more', async () => {
  service.setWallets([{ id: 'w', address: 'a', chain: 'SOL' }])
  void openWalletBehind('123456', 'ada')
  await vi.advanceTimersByTimeAsync(MINUTE)
  service.signOut()
  // Forgets the calls made before the sign-out but keeps the mock's offline answer, so only later
  // tries would show.
  waas.getWalletRecoveryState.mockClear()
  await vi.advanceTimersByTimeAsync(10 * MINUTE)
  expect(waas.getWalletRecoveryState).not.toHaveBeenCalled()
})
