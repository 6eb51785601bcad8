// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { inCache } from '@/testing/in-cache'
import { phone } from '@/testing/phone'
import { pass } from '@/testing/waiting'
import { ApiError } from './client/api-error'
import { askedDuring, backend, silent, startBackend } from './client/fake-backend'
import { getWithdrawStatus, isVirtualAccountPending, useVirtualAccounts, type VirtualAccount } from './fiat'
import { useTransactionHistory } from './history'
import { getCachedPortfolio, usePortfolio, type Portfolio } from './portfolio'
import { queryClient } from './query-client'
import { connectScreenFocus } from './screen-focus'
import { getSwapOrder } from './swap'

// vi.mock is lifted above the imports, so the factory has to load the fake backend itself. The
// reads then get what backend.answers holds, and backend.asked notes the calls.
vi.mock('./client/http', async () => (await import('./client/fake-backend')).http)

const app = phone().app
/**
 * Paths go without their /api/v1 and must match whole: /portfolio does not count calls to
 * /portfolio/history.
 */
const times = (path: string) => backend.asked.filter((call) => call === `GET ${path}`).length
const kindsAskedDuring = async (act: () => unknown) => [...new Set(await askedDuring(act))]

// The tests share one query client, so an answer left in its cache could spare the next test a
// request and spoil its count. The fake clock has to be there before a poll sets its timer.
beforeEach(() => {
  vi.useFakeTimers()
  queryClient.clear()
  startBackend()
})
afterEach(() => {
  app.state = 'active'
  vi.useRealTimers()
})

describe('balances', () => {
  const usdc = { token: 'USDC', amount: '5000000', decimals: 6 }
  const eurc = { token: 'EURC', amount: '10000000', decimals: 6, priceUsd: '1.02', marketValueUsd: '10.2' }
  const sol = { token: 'SOL', amount: '1', decimals: 9, priceUsd: '150', marketValueUsd: '0.00000015' }
  // The total of 999 does not fit the parts, so a result that shows it was not added up anew. The
  // last balance is usdc in small letters, which the price table does not match: it stays without
  // a value and adds nothing.
  const wallet: Portfolio = { balances: [usdc, eurc, sol, { ...usdc, token: 'usdc' }], totalMarketValueUsd: '999', solanaAddress: 'K' }

  beforeEach(() => void (backend.answers = { 'GET /portfolio': wallet, 'GET /rates/eur-usd': { rate: 1.1 } }))

  test('a new euro rate gives new values without another look at the wallet', async () => {
    const { result } = renderHook(() => usePortfolio(), inCache)
    await pass(0)
    // 5,000,000 base units with 6 decimals are 5 USDC at 1, and 10 EURC at 1.1 are 11. SOL keeps
    // the backend's value, in plain digits and not as 1.5e-7. The sum is 16.00000015.
    expect(result.current.data?.balances.map(({ marketValueUsd }) => marketValueUsd)).toEqual(['5', '11', '0.00000015', undefined])
    expect(result.current.data?.totalMarketValueUsd).toBe('16.00000015')
    // The rate goes straight into the cache. The select of usePortfolio depends on it and prices
    // the stored wallet again: 10 × 1.2 = 12, which makes the total 17.00000015.
    await act(async () => void queryClient.setQueryData(['rates', 'eur-usd'], { rate: 1.2 }))
    await pass(0)
    expect(result.current.data?.balances[1]).toMatchObject({ priceUsd: '1.2', marketValueUsd: '12' })
    expect(getCachedPortfolio()?.totalMarketValueUsd).toBe('17.00000015')
    expect(times('/portfolio')).toBe(1)
  })

  // Without a token the balance still counts with its own value. Without an amount or decimals
  // getPortfolio throws, so there is no total at all instead of one that is too low.
  test.each([
    ['its token is not told', { token: null }, '16.00000015'],
    ['nobody knows how much it is', { amount: null }, undefined],
    ['nobody knows in which units it is', { decimals: null }, undefined],
  ])('a balance never leaves the total: when %s', async (_, missing, total) => {
    backend.answers['GET /portfolio'] = { ...wallet, balances: [usdc, eurc, { ...sol, ...missing }] }
    const { result } = renderHook(() => usePortfolio(), inCache)
    await pass(2000)
    expect(result.current.data?.totalMarketValueUsd).toBe(total)
  })

  // Neither case gives a positive rate, so EURC passes through priceStablecoins unchanged: 5 +
  // 10.2 + 0.00000015. USDC needs no rate.
  test.each([
    ['no', new ApiError(500, '', null)],
    ['an empty', { rate: null }],
  ])('with %s rate euros keep the value that the backend gave them', async (_, rate) => {
    backend.answers['GET /rates/eur-usd'] = rate
    const { result } = renderHook(() => usePortfolio(), inCache)
    await pass(2000)
    expect(result.current.data).toMatchObject({ totalMarketValueUsd: '15.20000015', balances: [{}, eurc, {}, {}] })
  })

  test('are asked for every 5 seconds until there is a wallet, then every 10, and every 10 after a failure', async () => {
    backend.answers['GET /portfolio'] = { ...wallet, solanaAddress: undefined }
    const { result } = renderHook(() => usePortfolio(), inCache)
    await pass(14_999)
    expect(times('/portfolio')).toBe(3)
    backend.answers['GET /portfolio'] = new ApiError(401, '', null)
    // After reads at 0, 5 and 10 seconds the fourth fails at 15. The error status moves the next
    // one to 25, still 2 ms away, and the balances read before stay.
    await pass(9_999)
    expect(times('/portfolio')).toBe(4)
    expect(result.current.data?.balances).toHaveLength(4)
    backend.answers['GET /portfolio'] = wallet
    // Reads fall at 25 and 35 seconds. The one at 45 is 2 ms out of reach.
    await pass(20_000)
    expect(times('/portfolio')).toBe(6)
  })

  test('a silent wallet is given up after 15 seconds, and read again ten seconds later', async () => {
    backend.answers['GET /portfolio'] = silent
    const { result } = renderHook(() => usePortfolio(), inCache)
    await pass(15_100)
    expect(result.current).toMatchObject({ isFetched: true, data: undefined })
    backend.answers['GET /portfolio'] = wallet
    await pass(10_000)
    expect(result.current.data?.balances).toHaveLength(4)
  })

  test('ten readers send one request', async () => {
    // Each hook has its own timer, but readers of one key share the request under way.
    renderHook(() => Array.from({ length: 10 }, () => usePortfolio()), inCache)
    await pass(10_000)
    expect(times('/portfolio')).toBe(2)
  })
})

describe('activity', () => {
  const swap = { id: 'a', type: 'swap', status: 'completed', amount: '1', token: 'SOL', createdAt: '2025-07-05T14:05:00.000Z' }
  const order = { transactionId: 'a', toToken: 'GOLD', toAmount: '2', fees: { platformToken: '0', providerToken: '0' } }
  const lists = ['GET /fiat/transactions', 'GET /portfolio/history', 'GET /swap/orders']

  beforeEach(
    () =>
      void (backend.answers = {
        'GET /portfolio/history': [swap],
        'GET /fiat/transactions': [{ ...swap, id: 'b', type: 'on_ramp' }],
        'GET /swap/orders': { orders: [order] },
      }),
  )

  test('polls without news give the same list, and draw nothing', async () => {
    let drawn = 0
    const { result } = renderHook(() => {
      drawn++
      return useTransactionHistory().data
    }, inCache)
    await pass(0)
    const before = [result.current, drawn]
    expect(result.current).toMatchObject([
      { id: 'a', metadata: { toToken: 'GOLD' } },
      { id: 'b', type: 'deposit' },
    ])
    expect(await kindsAskedDuring(() => pass(30_000))).toEqual(lists)
    expect([result.current, drawn]).toEqual(before)
    expect(result.current).toBe(before[0])
  })

  test('only the screen in front polls; the return to the app asks for all of it, however fresh', async () => {
    let isInFront = true
    connectScreenFocus(() => isInFront)
    const { rerender } = renderHook(() => useTransactionHistory(), inCache)
    await pass(0)
    isInFront = false
    rerender()
    expect(await kindsAskedDuring(() => pass(60_000))).toEqual([])
    app.state = 'background'
    expect(
      await kindsAskedDuring(async () => {
        // The screen is still behind another one here, yet the return to the app reads all three
        // lists.
        app.state = 'active'
        await pass(0)
      }),
    ).toEqual(lists)
    isInFront = true
    rerender()
    expect(await kindsAskedDuring(() => pass(10_000))).toEqual(lists)
  })

  test('a movement that is new, or has ended, has the balances read with it', async () => {
    Object.assign(backend.answers, { 'GET /portfolio': { balances: [], totalMarketValueUsd: '0', solanaAddress: 'K' }, 'GET /rates/eur-usd': { rate: 1.1 } })
    renderHook(() => [usePortfolio(), useTransactionHistory()], inCache)
    // Five seconds in, the next 10-second poll is still far off, and the three rounds take 100 ms
    // each. A request for the balances can thus come only from the movement.
    await pass(5_000)
    const asksWith = (status: string) => {
      backend.answers['GET /portfolio/history'] = [{ ...swap, id: 'new', status }]
      return askedDuring(async () => {
        await act(async () => void queryClient.refetchQueries({ queryKey: ['transaction-history'], exact: true }))
        await pass(100)
      })
    }
    const [history, balances] = ['GET /portfolio/history', 'GET /portfolio']
    // The rounds run one after the other, each against what the last one left: a new id, the same
    // row again, then the same id with another status.
    expect([await asksWith('pending'), await asksWith('pending'), await asksWith('completed')]).toEqual([
      [history, balances].sort(),
      [history],
      [history, balances].sort(),
    ])
  })

  const wallet = 'GET /portfolio/history'
  const bank = 'GET /fiat/transactions'
  const down = new ApiError(503, '', null)

  // One list that fails does not take the other's rows away. When both fail, data is undefined and
  // not an empty list, which would look like a person without any movements.
  test.each([
    ['the wallet’s', { [wallet]: down }, { data: [{ id: 'b' }], isWalletMissing: true, isBankMissing: false }],
    ['the bank’s', { [bank]: down, 'GET /swap/orders': down }, { data: [{ id: 'a' }], isWalletMissing: false, isBankMissing: true }],
    ['both', { [wallet]: down, [bank]: down }, { data: undefined, isWalletMissing: true, isBankMissing: true }],
    ['the bank’s for want of an identity check, which leaves nothing out', { [bank]: new ApiError(403, '', null) }, { data: [{ id: 'a' }], isBankMissing: false }],
  ])('tells what is known, and which list has failed: %s', async (_, failures, told) => {
    Object.assign(backend.answers, failures)
    const { result } = renderHook(() => ({ ...useTransactionHistory() }), inCache)
    await pass(5_000)
    expect(result.current).toMatchObject({ ...told, isSettled: true, isLoading: false })
    // Not awaited, so that the result is looked at right after asking again: a known failure must
    // not turn back into loading.
    void result.current.refetch()
    await pass(0)
    expect(result.current, 'during the next try').toMatchObject({ ...told, isLoading: false })
  })

  test('a list that was read before is missing after the second lost poll, until it is read', async () => {
    const { result } = renderHook(() => useTransactionHistory(), inCache)
    await pass(0)
    const rows = result.current.data
    backend.answers[wallet] = down
    const missing: boolean[] = []
    // Polls come every 10 seconds, and isListMissing allows 15 between the last answer and a
    // failure. The first lost poll, at about 10, is within that; the second, at about 20, is
    // beyond it.
    for (let poll = 0; poll < 2; poll++) {
      await pass(12_000)
      missing.push(result.current.isWalletMissing)
    }
    expect(missing).toEqual([false, true])
    expect(result.current.data).toBe(rows)
    backend.answers[wallet] = [swap]
    await pass(12_000)
    expect(result.current.isWalletMissing).toBe(false)

    // With the clock an hour back, the failure bears a time long before that of the last answer.
    // The plain difference would be negative and never exceed the 15 seconds, so isListMissing
    // takes the absolute one.
    vi.setSystemTime(Date.now() - 3_600_000)
    backend.answers[wallet] = down
    await pass(24_000)
    expect(result.current.isWalletMissing, 'with the clock set back').toBe(true)
  })

  test('one lost answer each is nothing to tell, however long the person was away', async () => {
    // Gathers every value drawn, so a flag that is true for a single draw is caught too.
    const missing = new Set<boolean>()
    renderHook(() => {
      const { isWalletMissing, isBankMissing } = useTransactionHistory()
      missing.add(isWalletMissing || isBankMissing)
    }, inCache)
    await pass(0)
    app.state = 'background'
    await pass(3_600_000)
    for (const call of [wallet, bank]) {
      // Each list has its own array: the first call takes the failure out, later ones find it
      // empty and get the row.
      const answers = [down]
      backend.answers[call] = () => answers.pop() ?? [swap]
    }
    app.state = 'active'
    await pass(12_000)
    expect(times('/fiat/transactions')).toBeGreaterThan(2)
    expect([...missing]).toEqual([false])
  })
})

describe('virtual accounts', () => {
  const account = (more: Partial<VirtualAccount>): VirtualAccount => ({ id: 'va', currency: 'EUR', currencyOut: 'EURC', schema: 'bank_sepa', reference: '', ...more })

  // The flag alone does not decide. An account with pending false still waits while its details
  // hold no filled text, and one with pending true waits although it has an IBAN.
  test.each([
    [{ pending: false, details: { branch: 7, name: '' } }, true],
    [{ pending: true, iban: 'DE89' }, true],
    [{ details: { clabe: '0321' } }, false],
    [{ accountNumber: '1' }, false],
    [{}, true],
  ])('%j is waiting for its bank details: %s', (more, isPending) => {
    expect(isVirtualAccountPending(account(more))).toBe(isPending)
  })

  test('are asked for only while one is waiting', async () => {
    backend.answers = { 'GET /fiat/virtual-accounts': [account({ iban: 'DE89' }), account({ pending: true })] }
    renderHook(() => useVirtualAccounts(), inCache)
    await pass(30_000)
    expect(times('/fiat/virtual-accounts')).toBe(3)
    // One waiting account among two was enough to go on polling. The fourth answer has none, so
    // the rest of the minute brings no further call.
    backend.answers = { 'GET /fiat/virtual-accounts': [account({ iban: 'DE89' })] }
    await pass(60_000)
    expect(times('/fiat/virtual-accounts')).toBe(4)
  })
})

// Encoding turns the colon into %3A, so the two calls cannot share one way of building their
// paths.
test('a payout’s id goes into its path as it came, an exchange’s is encoded', async () => {
  await getWithdrawStatus('a:b')
  await getSwapOrder('a:b')
  expect(backend.asked).toEqual(['GET /fiat/withdraw/a:b', 'GET /swap/orders/a%3Ab'])
})
