// @vitest-environment jsdom
import { beforeEach, expect, test, vi } from 'vitest'
import { service } from '@/wallet/fake-wallet-service'
import { buildPasscodeProfileValue } from '@/session/passcode-check'

vi.mock('@/platform/wallet-service', () => import('@/wallet/fake-wallet-service'))

const { useOnboardingStore } = await import('@/session')
const { isExistingPasscode } = await import('./existing-passcode')

const { waas } = service.wallets
const onlyFor = (password: string) => async (given: string) => {
  if (given !== password) throw new Error('Wrong password')
}

beforeEach(() => {
  service.setWallets([{ id: 'w1', address: 'A1', chain: 'SOL' }])
  // The two wallet calls carry the typed password under different names, password here and
  // existingPassword below, so each needs its own wrapper around the same check.
  waas.unlockWallet.mockImplementation((async (_: string, { password }: { password: string }) => onlyFor('123456')(password)) as never)
  waas.updatePassword.mockImplementation((async (_: string, { existingPassword }: { existingPassword: string }) => onlyFor('123456')(existingPassword)) as never)
})

/**
 * Built for "theo" from 123456, so the user in the tests has to carry the same userId.
 */
const verifier = { passcode: buildPasscodeProfileValue('123456', 'theo') }

// Each pair of answers is for 123456 and then 111111. In the first row the profile settles both,
// so the wallet is not asked; the other rows have empty metadata and fall through to the wallet.
test.each([
  ['what the profile knows of it decides', verifier, { walletReadyState: 'ready', isPasswordEncrypted: true }, [true, false]],
  ['without that, a locked wallet decides', {}, { walletReadyState: 'encrypted', isPasswordEncrypted: true }, [true, false]],
  ['an open wallet does too, although it opens with anything', {}, { walletReadyState: 'ready', isPasswordEncrypted: true }, [true, false]],
  ['a wallet without a password knows no passcode', {}, { walletReadyState: 'ready', isPasswordEncrypted: false }, [false, false]],
])('%s', async (_, metadata, state, answers) => {
  waas.getWalletRecoveryState.mockImplementation((async () => state) as never)
  const theo = { userId: 'theo', metadata }
  expect([await isExistingPasscode('123456', theo), await isExistingPasscode('111111', theo)]).toEqual(answers)
})

// The two rows differ only in isPresent. Without a local passcode the refusal is ignored and the
// profile accepts 123456; with one, the profile is skipped and the wallet, which rejects
// everything here, gives false.
test.each([
  ['on a phone without one the profile still decides', false, true],
  ['this phone’s own is not taken', true, false],
])('once the wallet has refused what it was given, %s', async (_, isPresent, isTaken) => {
  waas.getWalletRecoveryState.mockImplementation((async () => ({ walletReadyState: 'encrypted', isPasswordEncrypted: true })) as never)
  // Replaces the implementation from beforeEach, so that even 123456 is refused.
  waas.unlockWallet.mockRejectedValue(Object.assign(new Error('Wrong password'), { status: 422 }))
  // The store is not reset between tests, so a case added below would start with this refusal
  // unless it sets both records itself.
  useOnboardingStore.setState({
    localPasscode: { userId: 'theo', isPresent },
    walletPasswordFacts: { userId: 'theo', isPasswordEncrypted: true, hasManagedWalletPassword: true, refusesPasscode: true },
  })
  expect(await isExistingPasscode('123456', { userId: 'theo', metadata: verifier })).toBe(isTaken)
})
