/*
 * Checks how the search for a paying wallet ends, and after how many milliseconds, when the list
 * of wallets arrives late, empty, for somebody else or not at all. Each case scripts the refresh
 * of the user and compares the outcome with the time it took on the fake clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { service } from './fake-wallet-service'
import { findWalletForPayment } from './wallet-for-payment'

vi.mock('@/platform/wallet-service', () => import('./fake-wallet-service'))

const wallet = { id: 'w1', address: 'A1', chain: 'SOL' }
const ada = { userId: 'ada' }
const { refreshUser } = service.auth

/** The wallet that is found, or why nobody can tell, and after how long. */
async function search() {
  const start = Date.now()
  const found = findWalletForPayment().then(
    (wallet) => ({ wallet, ms: Date.now() - start }),
    ({ code }) => ({ code, ms: Date.now() - start }),
  )
  // Goes past the search's limit of 10,000 ms, so every case has settled. The fake clock drives
  // Date.now() too, which makes the measured times exact.
  await vi.advanceTimersByTimeAsync(20_000)
  return found
}

const later = (ms: number, act: () => void) => void setTimeout(act, ms)

beforeEach(() => {
  vi.useFakeTimers()
  service.setUser(ada)
  service.setWallets([])
  refreshUser.mockReset().mockResolvedValue(ada)
})
afterEach(() => vi.useRealTimers())

// Where the list comes at 300 ms, the refresh has already resolved or never will, so the 300 shows
// that the list itself ends the wait. A rejected refresh wins the race at once, hence 0. In the
// last case a wallet is there, but its owner changed from ada to bob, so none is returned.
test.each<[string, refresh: () => Promise<typeof ada>, outcome: object]>([
  ['comes after the refresh', async () => (later(300, () => service.setWallets([wallet])), ada), { wallet, ms: 300 }],
  ['comes, though the refresh never ends', () => (later(300, () => service.setWallets([wallet])), new Promise<never>(() => {})), { wallet, ms: 300 }],
  ['is empty: there is no wallet', async () => (later(300, () => service.setWallets([])), ada), { wallet: undefined, ms: 300 }],
  ['never comes', async () => ada, { code: 'networkError', ms: 10_000 }],
  ['cannot be asked for', () => Promise.reject({ status: 503 }), { code: 'transactionFailed', ms: 0 }],
  ['is the next person’s', async () => (later(300, () => (service.setUser({ userId: 'bob' }), service.setWallets([wallet]))), ada), { wallet: undefined, ms: 300 }],
])('the list %s', async (_, refresh, outcome) => {
  refreshUser.mockImplementation(refresh)
  expect(await search()).toEqual(outcome)
  expect(refreshUser).toHaveBeenCalledOnce()
})

test('whose wallet is known waits for nothing', async () => {
  service.setWallets([wallet])
  expect(await search()).toEqual({ wallet, ms: 0 })
  expect(refreshUser).not.toHaveBeenCalled()
})
