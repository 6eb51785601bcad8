// @vitest-environment jsdom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { ApiError, USER_ME_QUERY_KEY } from '@/api'
import { backend, startBackend } from '@/api/client/fake-backend'
import { queryClient } from '@/api/query-client'
import { connectMainCurrency, useMainCurrencyStore } from '@/money/main-currency'
import { inApp } from '@/testing/in-app'
import { useKycStore } from '../kyc-store'
import { KycAddressFormScreen, KycNameScreen, KycOccupationScreen, KycPhoneScreen, KycResidencyScreen } from '.'

// Requests end in the fake backend, whose asked list is what writes() reads.
vi.mock('@/api/client/http', async () => (await import('@/api/client/fake-backend')).http)
vi.mock('expo-router', () => ({ useIsFocused: () => true, useSegments: () => [] }))

const onContinue = vi.fn()
const step = { onBack: () => {}, onContinue }
const { set, clear } = useKycStore.getState()
const answers = () => useKycStore.getState()
const field = (name: string) => screen.getByRole<HTMLInputElement>('textbox', { name })
const type = (name: string, value: string) => fireEvent.change(field(name), { target: { value } })
const next = () => screen.getByRole('button', { name: 'Continue' })
const isOpen = () => next().getAttribute('aria-disabled') !== 'true'
/**
 * The form's check may settle after the first drawing, so a click straight away could meet a
 * button that is still shut.
 */
const proceed = async () => {
  await waitFor(() => expect(isOpen()).toBe(true))
  fireEvent.click(next())
}
/**
 * Calls read as 'PATCH /users/me {json}', so dropping those that begin with GET leaves the ones
 * that would change data.
 */
const writes = () => backend.asked.filter((call) => !call.startsWith('GET'))

// The store, the query cache and onContinue are shared by the whole file, so each test must begin
// with them empty.
beforeEach(() => {
  startBackend()
  clear()
  queryClient.clear()
  onContinue.mockClear()
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterEach(cleanup)

test('both countries go to the account before anything else happens, and a refusal keeps the step', async () => {
  // The small letters check that prefilled codes come out in capitals, and the two tax countries
  // that the one in kycProfile wins: 'pt' over 'US'.
  queryClient.setQueryData(USER_ME_QUERY_KEY, { nationality: 'gr', taxResidenceCountry: 'US', kycProfile: { taxResidenceCountry: 'pt' } })
  startBackend({ 'PATCH /users/me': new ApiError(500, 'Not today', null) })
  render(<KycResidencyScreen {...step} />, inApp)
  await proceed()
  expect(await screen.findByText('Not today')).toBeTruthy()
  expect(writes()).toEqual(['PATCH /users/me {"nationality":"GR","taxResidenceCountry":"PT"}'])
  expect(onContinue).not.toHaveBeenCalled()
  // Although the account refused them, the answers are in the store.
  expect(answers()).toMatchObject({ nationality: 'GR', taxResidence: 'PT' })
})

/**
 * The blanks around the region are there for the trimming test below.
 */
const address = { postalCode: '11743', city: 'Athens', region: ' Attica ', addressLine1: '1 Kallirrois' }

test('an address that the issuer does not serve is neither kept nor sent', async () => {
  set({ ...address, country: 'RU' })
  const onUnsupported = vi.fn()
  render(<KycAddressFormScreen {...step} onUnsupported={onUnsupported} />, inApp)
  type('Town or city', 'Moscow')
  await proceed()
  await waitFor(() => expect(onUnsupported).toHaveBeenCalledTimes(1))
  // 'Moscow' was typed, yet the store still has 'Athens', and neither a write nor onContinue took
  // place.
  expect([answers().city, writes(), onContinue.mock.calls]).toEqual(['Athens', [], []])
})

test('an address is kept without blanks, and leads on while the account still learns its country', async () => {
  // No country is set, so the form has to fall back on the tax residence, which the checks below
  // find as country 'GR'.
  set({ ...address, taxResidence: 'GR' })
  // A promise that never resolves would hang the step if the form awaited the account.
  startBackend({ 'PATCH /users/me': () => new Promise(() => {}) })
  render(<KycAddressFormScreen {...step} onUnsupported={() => {}} />, inApp)
  await proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  expect(answers()).toMatchObject({ country: 'GR', region: 'Attica' })
  expect(writes()).toEqual(['PATCH /users/me {"country":"GR"}'])
})

test('a name of blanks is none', async () => {
  render(<KycNameScreen {...step} />, inApp)
  type('First name', '  ')
  type('Last name', 'Finch')
  await waitFor(() => expect(isOpen()).toBe(false))
  type('First name', ' Bob ')
  await proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  expect(answers().firstName).toBe('Bob')
})

test('a phone is kept in two parts, and the account learns what else was told', async () => {
  // The last name is left out, and the patch below must then lack it instead of sending a blank.
  set({ country: 'GB', firstName: 'Bob', dateOfBirth: '05.03.1990' })
  startBackend({ 'PATCH /users/me': new ApiError(500, '', null) })
  render(<KycPhoneScreen {...step} />, inApp)
  fireEvent.change(screen.getByRole('textbox'), { target: { value: '020 7946 0018' } })
  await proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  // The 0 that leads the British number is dropped once the calling code stands apart.
  expect(answers()).toMatchObject({ phoneCountryCode: '44', phoneNumber: '2079460018' })
  expect(writes()).toEqual(['PATCH /users/me {"firstName":"Bob","dateOfBirth":"1990-03-05"}'])
})

test('before an amount is typed, its sign follows the rate', () => {
  const known: { rate?: string } = {}
  // The rate is read from known at each call, so setting known.rate later and drawing again is
  // enough to bring the euro in.
  const disconnect = connectMainCurrency({ useMe: () => ({}), readMe: () => null, useEurUsdRate: () => ({ data: { rate: known.rate } }), readEurUsdRate: () => null })
  useMainCurrencyStore.setState({ selected: 'EUR' })
  const { rerender } = render(<KycOccupationScreen {...step} />, inApp)
  expect(screen.getAllByText('$')).toHaveLength(2)
  known.rate = '1.08'
  rerender(<KycOccupationScreen {...step} />)
  expect(screen.getAllByText('€')).toHaveLength(2)
  disconnect()
})

// Columns are rate, sign, typed, kept and shown again. 1001 euros at 1.08 make 1081.08, kept as
// 1081, which is 1000.93 euros and shows as 1000. At 1.1, 2000 survives the round trip, and
// without a rate the euro gives way to the dollar.
test.each([
  ['1.08', '€', '1001', '1081', '1000'],
  ['1.1', '€', '2000', '2200', '2000'],
  [undefined, '$', '007', '7', '7'],
])('with a euro at %s, amounts in %s are kept as whole dollars', async (rate, sign, typed, kept, shown) => {
  const known = { rate }
  const disconnect = connectMainCurrency({ useMe: () => ({}), readMe: () => null, useEurUsdRate: () => ({ data: known }), readEurUsdRate: () => known })
  useMainCurrencyStore.setState({ selected: 'EUR' })
  // The salary '0' fills its field, so typing the spend alone completes the form.
  set({ occupation: '15-1132', accountPurpose: 'Personal spending', annualSalary: '0' })
  const page = <KycOccupationScreen {...step} />
  const { rerender } = render(page, inApp)
  expect([screen.getAllByText(sign).length, screen.getByRole('button', { name: /Everyday spending/ }) !== null]).toEqual([2, true])
  // The added ',-' must be stripped, since the field lets nothing but digits through.
  type('Expected monthly spend', `${typed},-`)
  // A rate that comes now does not make euros of dollars.
  known.rate ??= '2'
  rerender(page)
  await proceed()
  await waitFor(() => expect(onContinue).toHaveBeenCalledTimes(1))
  expect(answers()).toMatchObject({ annualSalary: '0', expectedMonthlyVolume: kept, accountPurpose: 'Personal spending' })
  cleanup()
  // The row's own rate comes back before the second mount, so that the row without one reads its
  // stored dollars as dollars.
  known.rate = rate
  render(page, inApp)
  expect(field('Expected monthly spend').value).toBe(shown)
  disconnect()
})
