/*
 * Checks when the answer about a wallet's password state is shared, kept or asked for again, by
 * counting calls to the fake service and changing its answers.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { service } from './fake-wallet-service'
import { getSolWalletPasswordState, rotateSolWalletPassword, unlockForPayment, unlockSolEmbeddedWallet } from './wallet-unlock'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const { getWalletRecoveryState } = service.wallets.waas
const answers = (isPasswordEncrypted: boolean) => getWalletRecoveryState.mockImplementation((async () => ({ walletReadyState: 'ready', isPasswordEncrypted })) as never)

beforeEach(() => {
  // The kept answer lives in the module and outlasts a test; wallet-unlock drops it on loggedOut.
  // The wallet's id is the same in each test, so an old answer would otherwise be reused.
  service.signOut()
  service.setWallets([{ id: 'w', address: 'address', chain: 'SOL' }])
  getWalletRecoveryState.mockClear()
})

test('a start asks a wallet without a password once, a payment asks again', async () => {
  answers(false)
  // Both ask before the answer is there and share one call. The next question reuses it, since "no
  // password" is kept.
  await Promise.all([unlockSolEmbeddedWallet(), getSolWalletPasswordState()])
  await getSolWalletPasswordState()
  expect(getWalletRecoveryState).toHaveBeenCalledTimes(1)
  await unlockForPayment('123456')
  expect(getWalletRecoveryState).toHaveBeenCalledTimes(2)
})

test('a question from before a change of the password answers nobody after it', async () => {
  // This answer never comes. Had the rotation not dropped it, the last question would share it and
  // wait too.
  getWalletRecoveryState.mockReturnValueOnce(new Promise(() => {}) as never)
  void getSolWalletPasswordState()
  answers(true)
  await rotateSolWalletPassword('123456', 'next')
  expect(await getSolWalletPasswordState()).toEqual({ walletReadyState: 'ready', isPasswordEncrypted: true })
})

test('a failed answer is not kept', async () => {
  getWalletRecoveryState.mockRejectedValueOnce(new Error('offline'))
  expect(await getSolWalletPasswordState()).toBeNull()
  answers(false)
  expect(await getSolWalletPasswordState()).not.toBeNull()
})
