// @vitest-environment jsdom
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query'
import { act, cleanup, render } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { formatMoneyAmount } from '../formatting'
import { connectMainCurrency, getFiatDisplay, getMainCurrencyCode, keepMainCurrencyOf, useDisplayCurrency, useMainCurrencyCode, useMainCurrencyStore } from './index'
import type { Origin } from './origin'

/**
 * The mock's factory is lifted above the imports, where an ordinary constant would not exist yet;
 * `vi.hoisted` lifts this object along with it. The region is read at each call, so a test can
 * change it at any time, and null stands for a device without locales.
 */
const device = vi.hoisted(() => ({ region: null as string | null }))
vi.mock('@/platform/locales', () => ({ deviceLocales: () => (device.region === null ? [] : [{ language: 'en', region: device.region }]) }))

let me: Origin | undefined
let rate: { rate: number } | undefined
let disconnect = () => {}

beforeEach(() => {
  me = undefined
  rate = undefined
  device.region = null
  // The store outlives a test, so a choice or a remembered record would otherwise decide the next
  // one.
  useMainCurrencyStore.setState({ selected: null, fromRecord: null })
  disconnect = connectMainCurrency({ useMe: () => ({ data: me }), useEurUsdRate: () => ({ data: rate }), readMe: () => me, readEurUsdRate: () => rate })
})

afterEach(() => {
  cleanup()
  disconnect()
})

// Rows set a stronger source against weaker ones that disagree: a Greek nationality gives euros
// despite residence and device in the US. Only a missing nationality passes the question on; an
// empty text does not, so residence in France is not considered there.
test.each([
  ['the choice wins', 'USD', { nationality: 'DE' }, 'IT', 'USD'],
  ['then nationality', null, { nationality: 'GR', country: 'US' }, 'US', 'EUR'],
  ['a nationality outside the union wins over residence', null, { nationality: 'US', country: 'FR' }, 'FR', 'USD'],
  ['then residence, in any case', null, { nationality: null, country: 'fr' }, 'US', 'EUR'],
  ['an empty nationality is a region of its own', null, { nationality: '', country: 'FR' }, 'FR', 'USD'],
  ['then the device', null, undefined, 'IT', 'EUR'],
  ['and dollars without any', null, undefined, null, 'USD'],
] as const)('main currency: %s', (_, selected, person, region, code) => {
  useMainCurrencyStore.setState({ selected })
  me = person
  device.region = region
  const Code = () => useMainCurrencyCode()
  // The plain function and the hook must give the same answer, since texts outside components use
  // the former.
  expect([getMainCurrencyCode(), render(<Code />).container.textContent]).toEqual([code, code])
})

test('while nobody knows the person, they keep the currency that their record gave last', () => {
  keepMainCurrencyOf({ nationality: 'GR' })
  // The device alone would give dollars, so the euros can only come from the kept record. A known
  // person then outranks that record.
  device.region = 'US'
  expect(getMainCurrencyCode()).toBe('EUR')
  me = { nationality: 'US' }
  expect(getMainCurrencyCode()).toBe('USD')
})

test('every text follows a choice at once', () => {
  useMainCurrencyStore.getState().setSelected('EUR')
  expect(formatMoneyAmount('1234.5', 'USD')).toBe('1.234,50\u00a0$')
  useMainCurrencyStore.getState().setSelected('USD')
  expect(formatMoneyAmount('1234.5', 'USD')).toBe('$1,234.50')
})

describe('a person with euros', () => {
  beforeEach(() => useMainCurrencyStore.getState().setSelected('EUR'))

  test('sees dollars converted at the rate', () => {
    rate = { rate: 1.08 }
    const { code, usdToDisplay, displayToUsd } = getFiatDisplay()
    // The rate is dollars per euro: 108 / 1.08 = 100, and back 100 × 1.08 = 108. The quotient of 1
    // is cut after 18 places, not rounded.
    expect([code, usdToDisplay('108'), usdToDisplay('1'), displayToUsd('100')]).toEqual(['EUR', '100', '0.925925925925925925', '108'])
  })

  test.each([undefined, { rate: 0 }, { rate: -1 }, { rate: NaN }])('sees dollars as dollars with the rate %j', (unusable) => {
    rate = unusable
    const { code, usdToDisplay, displayToUsd } = getFiatDisplay()
    // The code falls back together with the amounts, so unconverted dollars are never labelled as
    // euros.
    expect([code, usdToDisplay('108'), displayToUsd('100')]).toEqual(['USD', '108', '100'])
  })

  test('has one and the same conversion until the rate changes', () => {
    rate = { rate: 1.08 }
    const first = getFiatDisplay()
    // A new object with the same number must not produce a new conversion, because identity is
    // what tells a component that something changed.
    rate = { rate: 1.08 }
    expect(getFiatDisplay()).toBe(first)
    rate = { rate: 1.1 }
    expect(getFiatDisplay()).not.toBe(first)
  })
})

test('a screen is drawn again for another rate or currency, and for nothing else', async () => {
  const cache = new QueryClient({ defaultOptions: { queries: { retry: false } } })
  const answers = { me: { nationality: 'GR' }, rate: { rate: 1.08 } }
  // Ends the connection made in `beforeEach` before making another; the new function goes into the
  // same variable, so `afterEach` ends this one.
  disconnect()
  disconnect = connectMainCurrency({
    useMe: () => useQuery({ queryKey: ['me'], queryFn: async () => ({ ...answers.me }) }),
    useEurUsdRate: () => useQuery({ queryKey: ['rate'], queryFn: async () => ({ ...answers.rate }) }),
    readMe: () => cache.getQueryData(['me']),
    readEurUsdRate: () => cache.getQueryData(['rate']),
  })
  const drawn: string[] = []
  function Screen() {
    drawn.push(String(useDisplayCurrency().usdToDisplay('108')))
    return null
  }
  const refetch = () =>
    act(async () => {
      await cache.refetchQueries()
      // The query library hands out its notifications through a timer. Waiting inside `act` lets
      // them, and any drawing they cause, arrive before the draws are counted.
      await new Promise((resolve) => setTimeout(resolve, 10))
    })

  render(<Screen />, { wrapper: ({ children }) => <QueryClientProvider client={cache}>{children}</QueryClientProvider> })
  // Draws made before both answers are there show unconverted dollars, so counting starts once 108
  // reads as 100.
  await vi.waitFor(() => expect(drawn.at(-1)).toBe('100'))
  const before = drawn.length
  await refetch()
  await refetch()
  expect(drawn).toHaveLength(before)

  answers.rate = { rate: 1.2 }
  await refetch()
  // One draw for each change: 108 / 1.2 = 90, and after the choice of dollars 108 comes back
  // unconverted.
  expect(drawn.slice(before)).toEqual(['90'])
  act(() => useMainCurrencyStore.getState().setSelected('USD'))
  expect(drawn.slice(before)).toEqual(['90', '108'])
})
