// @vitest-environment jsdom
import { act, cleanup, render } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { dynamicClient } from './client'
import { EmbeddedWalletBootstrap } from './EmbeddedWalletBootstrap'
import { service } from './fake-wallet-service'

// Vitest lifts this above the imports, so modules that load the platform service get the fake. It
// is the same module as the imported `service`, which is how the tests steer what the component
// sees.
vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const wallet = { id: 'w', address: 'address', chain: 'SOL' }
const onWalletReady = vi.fn()
/**
 * The reference stays good for all tests, because `mockReset` clears the calls and the behaviour
 * but keeps the function.
 */
const { createWallet } = service.wallets.embedded
let refreshes: number

/** Effects run when an act ends, and what they start needs time. */
async function settle(happen = () => {}) {
  await act(async () => happen())
  // Five short steps instead of one long one: effects run between them, and the timers they start
  // can fire in the next step. The fake `getWallet`, for one, answers only after 5 ms.
  for (let second = 0; second < 5; second += 1) await act(() => vi.advanceTimersByTimeAsync(1000) as never)
}

beforeEach(async () => {
  vi.useFakeTimers()
  onWalletReady.mockReset()
  createWallet.mockReset()
  refreshes = 0
  service.signOut()
  service.setWallets([])
  service.wallets.embedded.getWallet.mockImplementation(() => new Promise((resolve) => setTimeout(() => resolve(null as never), 5)))
  service.auth.refreshUser.mockImplementation(async () => {
    // Each refresh brings a token not seen before, such as "refreshed 1". A component that asked
    // again on every change of token would give itself away here.
    service.setToken(`refreshed ${(refreshes += 1)}`)
    return dynamicClient.auth.authenticatedUser
  })
  render(<EmbeddedWalletBootstrap resolvePassword={async () => null} onWalletReady={onWalletReady} />)
  // Each test starts with the component mounted and at rest, with nobody signed in.
  await settle()
})
afterEach(() => {
  // Unmounting comes first, while the fake clock that holds the component's timers is still in
  // place.
  cleanup()
  vi.useRealTimers()
})

const signIn = () => {
  service.setToken('first')
  service.setUser({ userId: 'ada' })
}

test('a person gets a wallet once the token and they are there; only a new wallet reads the money again', async () => {
  createWallet.mockImplementation(async () => service.setWallets([wallet]) as never)
  // A token without a person must not create anything, hence the check before the user arrives.
  await settle(() => service.setToken('first'))
  expect(createWallet).not.toHaveBeenCalled()
  await settle(() => service.setUser({ userId: 'ada' }))
  // With the wallet there, another token must lead neither to a second creation nor to a second
  // call of `onWalletReady`.
  await settle(() => service.setToken('second'))
  expect(createWallet).toHaveBeenCalledTimes(1)
  expect(onWalletReady).toHaveBeenCalledTimes(1)
})

test('a refused wallet is asked for again with the next token, not with the one that the refusal brought', async () => {
  createWallet.mockRejectedValue(new Error('refused'))
  await settle(signIn)
  expect(createWallet).toHaveBeenCalledTimes(1)
  // Only the token is new; the clock moves by no more than the five seconds of `settle`.
  await settle(() => service.setToken('an hour later'))
  expect(createWallet).toHaveBeenCalledTimes(2)
  expect(onWalletReady).not.toHaveBeenCalled()
})

test('a run that the web app took with it holds up nobody after the app is back', async () => {
  // This promise never settles, like a call whose web app has gone. A component that still waited
  // for it after the reload would never reach `onWalletReady`.
  createWallet.mockImplementationOnce(() => new Promise(() => {}))
  await settle(signIn)
  // Has to be in place before the reload, so that the next attempt succeeds.
  createWallet.mockImplementation(async () => service.setWallets([wallet]) as never)
  await settle(() => service.setLoadState({ status: 'loading' }))
  await settle(() => service.setLoadState({ status: 'ready' }))
  expect(onWalletReady).toHaveBeenCalled()
})
