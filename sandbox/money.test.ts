/*
 * Checks how money and virtual accounts behave in a running sandbox, by calling it as a person
 * would and steering it through the control calls. The tests share one world, which is reset
 * before each of them, with the clock frozen and ada signed in afresh. What a test expects
 * therefore follows from the seeds and its own steps, and time passes when it sends `advanceMs`.
 */
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import type { Json } from './area'
import { callersOf } from './test-caller'

let world: Sandbox
let ada: Awaited<ReturnType<typeof as>>

/**
 * A function instead of the world itself, because `world` is still undefined here and is filled in
 * by `beforeAll`.
 */
const { control, as } = callersOf(() => world)

// The port differs from the 5800 of payments.test.ts, as vitest runs test files in parallel by
// default.
beforeAll(async () => void (world = await startSandbox({ port: 5200 })))
afterAll(() => world.close())
beforeEach(async () => {
  world.reset()
  await control('PUT /clock', { frozen: true })
  ada = await as('ada')
})

const balance = async (symbol: string) => (await ada('GET /portfolio')).balances.find((one: Json) => one.token === symbol)

test('balances are what the chain holds, at the prices of the moment', async () => {
  expect(await ada('GET /portfolio')).toMatchObject({ totalMarketValueUsd: '1810', solanaAddress: expect.any(String) })
  await control('PUT /market', { eurUsd: null, prices: { SOL: '200.5', GOLD: null } })
  expect(await ada('GET /rates/eur-usd')).toMatchObject({ status: 500 })
  // SOL has nine decimals, so the amount is 2 SOL, and 2 × 200.5 = 401.
  expect(await balance('SOL')).toMatchObject({ amount: '2000000000', priceUsd: '200.5', marketValueUsd: '401' })
  // `toEqual` refuses extra fields, so a price or market value left over for a token without a
  // price would fail here.
  expect(await balance('GOLD')).toEqual({ token: 'GOLD', amount: '500000', decimals: 6, logoUrl: expect.any(String) })
})

test('money from outside arrives when it completes, and money on its way out comes back when it fails', async () => {
  const [payIn] = await control('POST /movements', { person: 'ada', type: 'on_ramp', status: 'pending', amount: '50', token: 'USDC' })
  const [payout] = await control('POST /movements', { person: 'ada', type: 'off_ramp', status: 'pending', amount: '0.5', token: 'USDC' })
  // The pending pay-in adds nothing yet, while the pending payout has already left: 1250.5 - 0.5 =
  // 1250, in millionths.
  expect((await balance('USDC')).amount).toBe('1250000000')
  await control(`PATCH /movements/${payIn.id}`, { status: 'completed' })
  await control(`PATCH /movements/${payout.id}`, { status: 'refunded' })
  // 1250 + 50 from the completed pay-in + 0.5 from the refund = 1300.5.
  expect((await balance('USDC')).amount).toBe('1300500000')
  expect(await control('POST /movements', { person: 'ada', type: 'withdrawal', amount: '5000' })).toMatchObject({ status: 422 })
  const rows: Json[] = await ada('GET /portfolio/history')
  expect(rows.filter(({ id }) => [payIn.id, payout.id].includes(id)).map(({ status }) => status)).toEqual(['completed', 'refunded'])
})

test('a person gets a long life in one step', async () => {
  const before = await ada('GET /portfolio')
  await control('POST /movements/many', { person: 'ada' })
  const ids = [...(await ada('GET /portfolio/history')), ...(await ada('GET /fiat/transactions'))].map(({ id }) => id)
  // The set counts distinct ids over both lists, so two entries with the same id would lower the
  // number.
  expect(new Set(ids).size).toBe(10_022)
  expect(await ada('GET /portfolio')).toEqual(before)
})

test('a virtual account is listed at once, and its bank details follow', async () => {
  const open = (currencyIn: string, schemaIn: string, currencyOut = 'USDC') => ada('POST /fiat/virtual-accounts', { currencyIn, schemaIn, currencyOut })
  expect(await open('AED', 'bank_mena_local')).toMatchObject({ status: 403, endorsements: [{ code: 'aed_local', approved: false }] })
  // The three requests start together when the array is built, and are then awaited in turn.
  for (const closed of [open('AUD', 'bank_au'), open('COP', 'bank_cop'), open('USD', 'bank_us', 'EURC')]) {
    expect(await closed).toMatchObject({ status: 400, dueCode: 'err_channel_not_found' })
  }
  const account = await open('EUR', 'bank_sepa', 'EURC')
  expect(account).toMatchObject({ pending: true, currency: 'EUR', currencyOut: 'EURC' })
  // Asking again for euros with the default USDC gives back the existing account, which still
  // settles in EURC.
  expect(await open('EUR', 'bank_sepa')).toEqual(account)
  await control('PUT /clock', { advanceMs: 20_000 })
  expect(await ada('GET /fiat/virtual-accounts')).toEqual([
    { ...account, pending: false, iban: expect.stringMatching(/^DE\d{20}$/), bic: expect.any(String), details: expect.any(Object) },
  ])
  // `open` calls whoever is in `ada` at that moment, so from here it asks as bob.
  ada = await as('bob')
  expect(await open('EUR', 'bank_sepa')).toMatchObject({ status: 403 })
})

test('a simulated pay-in arrives in what the euro account settles in', async () => {
  const payIn = () => ada('POST /fiat/dev/simulate-payin', { amount: '100.00' })
  const holdings = async () => (await control('GET /people/ada')).balances
  const { USDC, EURC } = await holdings()
  expect(await payIn()).toEqual({ amount: '100.00', currency: 'EUR', token: 'EURC', status: 'completed' })
  await ada('POST /fiat/virtual-accounts', { currencyIn: 'EUR', schemaIn: 'bank_sepa', currencyOut: 'USDC' })
  expect(await payIn()).toMatchObject({ token: 'USDC' })
  // Both sums start from holdings read before the first pay-in: 100 EUR became 100 EURC, then 108
  // USDC.
  expect(await holdings()).toMatchObject({ USDC: String(Number(USDC) + 108), EURC: String(Number(EURC) + 100) })
  expect(await ada('GET /fiat/transactions')).toContainEqual(expect.objectContaining({ type: 'on_ramp', amount: '108', token: 'USDC' }))
})
