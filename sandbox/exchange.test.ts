/*
 * Tests token exchanges from the price to the settled order, with transactions that are really
 * signed by a key. Each order is prepared, signed locally, submitted, and then settled by moving
 * the clock; balances, history and card collateral show the outcome. The clock is frozen before
 * each test, so time passes only through `pass` and amounts can be compared exactly. Ada's caller
 * is made anew after each reset, and her wallet key comes from a fixed name.
 */
import { PublicKey, VersionedTransaction } from '@solana/web3.js'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import type { Json } from './area'
import { keyNamed } from './keys'
import { callersOf } from './test-caller'

let world: Sandbox
let ada: Awaited<ReturnType<typeof as>>

const { control, as } = callersOf(() => world)
const pass = (advanceMs: number) => control('PUT /clock', { advanceMs })
const wallet = keyNamed('wallet/ada')

beforeAll(async () => void (world = await startSandbox({ port: 6100 })))
afterAll(() => world.close())
beforeEach(async () => {
  world.reset()
  // A running clock could carry an order past a deadline or a settlement between two calls.
  await control('PUT /clock', { frozen: true })
  ada = await as('ada')
})

const eurosForSol = { fromToken: 'EURC', toToken: 'SOL', amount: '100', purpose: 'exchange' }
const held = async () => (await control('GET /people/ada')).balances

/**
 * Signs a prepared order as the app would. `key` can be replaced to produce a signature by
 * somebody else.
 */
function sign({ orderId, transaction }: Json, key = wallet) {
  const whole = VersionedTransaction.deserialize(Buffer.from(transaction, 'base64'))
  // The signature is filed under Ada's public key whichever key made it, so a foreign one sits in
  // her place and fails only when it is verified.
  whole.addSignature(new PublicKey(wallet.bytes), key.sign(whole.message.serialize()))
  return { orderId, signedTransaction: Buffer.from(whole.serialize()).toString('base64') }
}

test('a price holds what an exchange brings at least, and each is a little different', async () => {
  // The least amount lies half a percent below the expected one: 0.71784 × 0.995 = 0.7142508.
  const quote = {
    fromAmount: '100',
    toAmount: '0.71784',
    toAmountMin: '0.7142508',
    fees: { totalToken: '0.3' },
    network: { sufficient: true, requiredSol: '0.00001', availableSol: '2' },
  }
  expect(await ada('POST /swap/quote', eurosForSol)).toEqual(quote)
  expect((await ada('POST /swap/quote', eurosForSol)).toAmount).not.toBe(quote.toAmount)
})

// Each row changes some fields of the plain exchange and names what the refusal must contain; the
// empty one checks the status alone.
test.each([
  [{ amount: '0.5' }, { reason: 'amount_below_minimum', minimumAmount: '0.925926', token: 'EURC' }],
  [{ amount: '200.01' }, { reason: 'insufficient_balance' }],
  [{ toToken: 'PEBBLE' }, { lifiCode: 1002 }],
  [{ toToken: 'EURC' }, {}],
])('an exchange of %j is refused', async (fields, refusal) => {
  // The price and the order have to refuse alike, so nobody is quoted what cannot be prepared.
  for (const step of ['quote', 'prepare']) expect(await ada(`POST /swap/${step}`, { ...eurosForSol, ...fields })).toMatchObject({ status: 422, ...refusal })
})

test('both sides move once, however often an order is submitted, and equal orders are two exchanges', async () => {
  const [first, second] = [await ada('POST /swap/prepare', eurosForSol), await ada('POST /swap/prepare', eurosForSol)]
  const submitted = await ada('POST /swap/submit', sign(first))
  expect(await ada(`GET /swap/orders/${first.orderId}`)).toMatchObject({ status: 'pending', toToken: 'SOL' })
  // A repeated submission gets the first answer again and must not move money twice.
  expect(await ada('POST /swap/submit', sign(first))).toEqual(submitted)
  await pass(2000)
  // One exchange takes 100 of the 200 EURC and adds 0.71784 to the 2 SOL.
  expect(await held()).toMatchObject({ EURC: '100', SOL: '2.71784' })

  await ada('POST /swap/submit', sign(second))
  await pass(200_000)
  // Even long after settlement, the first order still gives its old answer and not an expiry.
  expect(await ada('POST /swap/submit', sign(first))).toEqual(submitted)
  // Two exchanges make 2 + 2 × 0.71784 = 3.43568 SOL. The EURC are used up, and a token at zero is
  // missing from the balances instead of showing 0.
  expect(await held()).toMatchObject({ SOL: '3.43568' })
  expect((await held()).EURC).toBeUndefined()
  // The newest history row and the newest order must be the same exchange, joined by the
  // transaction id.
  const [row] = (await ada('GET /portfolio/history')).slice(-1)
  const order = (await ada('GET /swap/orders')).orders.at(-1)
  expect(row).toMatchObject({ id: order.transactionId, status: 'completed', metadata: { toToken: 'SOL', toAmount: order.toAmount, fee: '0.3' } })
})

test('an order that nobody submits in time expires, and so does one that is scripted to', async () => {
  const late = await ada('POST /swap/prepare', eurosForSol)
  // One millisecond over a minute.
  await pass(60_001)
  expect(await ada('POST /swap/submit', sign(late))).toMatchObject({ status: 422, reason: 'quote_expired' })
  expect(await ada(`GET /swap/orders/${late.orderId}`)).toMatchObject({ status: 'expired' })

  await control('POST /scripts', { kind: 'exchange', steps: [{ status: 'expired', afterMs: 10 }] })
  const order = await ada('POST /swap/prepare', eurosForSol)
  await ada('POST /swap/submit', sign(order))
  await pass(1000)
  expect(await ada(`GET /swap/orders/${order.orderId}`)).toMatchObject({ status: 'expired' })
  // An expired order moves nothing, even after it was submitted: both balances are those of the
  // start.
  expect(await held()).toMatchObject({ EURC: '200', SOL: '2' })
})

test('only the wallet itself can sign, and for its own order alone', async () => {
  const [first, second] = [await ada('POST /swap/prepare', eurosForSol), await ada('POST /swap/prepare', eurosForSol)]
  const ones = VersionedTransaction.deserialize(Buffer.from(first.transaction, 'base64'))
  // Place 0 belongs to whoever pays the fee, here a sponsor, so the wallet's signature has place
  // 1. Filling it with ones makes it look signed without being valid.
  ones.signatures[1]!.fill(1)
  const looksSigned = { orderId: first.orderId, signedTransaction: Buffer.from(ones.serialize()).toString('base64') }
  // In turn: a foreign key, the other order's transaction, a made-up signature, and no transaction
  // at all.
  for (const wrong of [sign(first, keyNamed('wallet/bob')), { ...sign(second), orderId: first.orderId }, looksSigned, { orderId: first.orderId }]) {
    expect(await ada('POST /swap/submit', wrong)).toMatchObject({ status: 422, reason: 'transaction_mismatch' })
  }
})

test('whoever pays the fee themselves signs first, and needs the SOL', async () => {
  await control('PUT /network-fees', { exchangeSponsored: false })
  const order = await ada('POST /swap/prepare', eurosForSol)
  expect(order).toMatchObject({ signing: { requiredSignatures: 1, feePayer: wallet.address }, network: { sponsored: false, requiredSol: '0.00001' } })
  expect(await ada('POST /swap/submit', sign(order))).toHaveProperty('signature')
  // Selling all 2 SOL leaves nothing for the fee of 0.00001, which the wallet now pays itself.
  expect(await ada('POST /swap/prepare', { ...eurosForSol, fromToken: 'SOL', toToken: 'USDC', amount: '2' })).toMatchObject({
    reason: 'insufficient_sol_for_network_cost',
  })
})

test('what is bought for the card lies behind it, and counts a little later', async () => {
  const { depositAddress } = await ada('GET /cards/collateral')
  const order = await ada('POST /swap/prepare', { fromToken: 'SOL', toToken: 'USDC', amount: '1', purpose: 'card_funding', deliverToCard: true })
  expect(order.recipient).toBe(depositAddress)
  await ada('POST /swap/submit', sign(order))
  await pass(2000)
  // The SOL leave the wallet, but the USDC bought appear in the card's collateral, checked next.
  expect(await held()).toMatchObject({ SOL: '1', USDC: '1250.5' })
  expect((await ada('GET /cards/collateral')).tokens).toEqual([{ symbol: 'USDC', balance: '270.05' }])
  // The collateral shows the purchase first; the spending power is read only after another twenty
  // seconds.
  await pass(20_000)
  expect((await ada('GET /cards/balance')).spendingPower).toBe(24_955)
})
