/*
 * Follows money out of the wallet to banks, and from the card back to the wallet. Both paths have
 * the same form: prepare returns something to sign, the test signs it with ada's key, submit hands
 * it in, and moving the clock lets it finish. The tests share one world that is reset before each,
 * so the balances start at 1250.5 USDC in the wallet and 120.5 on the card.
 */
import { PublicKey, VersionedMessage, VersionedTransaction } from '@solana/web3.js'
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest'
import { startSandbox, type Sandbox } from '.'
import type { Json } from './area'
import { fromBase58, toBase58 } from './base58'
import { keyNamed } from './keys'
import { callersOf } from './test-caller'

let world: Sandbox
let ada: Awaited<ReturnType<typeof as>>

const { control, as } = callersOf(() => world)
const pass = (advanceMs: number) => control('PUT /clock', { advanceMs })
/**
 * The key depends on its name alone, so this is the same key in every run and can sign for ada.
 */
const wallet = keyNamed('wallet/ada')

beforeAll(async () => void (world = await startSandbox({ port: 5800 })))
afterAll(() => world.close())
beforeEach(async () => {
  world.reset()
  await control('PUT /clock', { frozen: true })
  ada = await as('ada')
})

const usdc = async () => (await control('GET /people/ada')).balances.USDC

test.each([
  ['a German IBAN', { destinationIban: 'DE89370400440532013000' }, 'USDC', { payoutCurrency: 'EUR', payoutAmount: '92.13', rail: 'sepa', feeInToken: '0.497512' }],
  ['the same in euros', { destinationIban: 'DE89370400440532013000' }, 'EURC', { payoutCurrency: 'EUR', payoutAmount: '100', requiresBic: false, feeInToken: '0' }],
  ['a US account', { accountNumber: '000123456789', routingNumber: '021000021' }, 'USDC', { payoutCurrency: 'USD', payoutAmount: '99', rail: 'ach' }],
  ['a UK account', { accountNumber: '31926819', sortCode: '601613' }, 'USDC', { payoutCurrency: 'GBP', payoutAmount: '77.56', speed: 'Within 2 hours' }],
  ['a saved Turkish account', { contactId: 'bank-4' }, 'USDC', { payoutCurrency: 'USD', payoutAmount: '99', rail: 'swift', requiresBic: true }],
])('100 to %s', async (_, destination, token, offer) => {
  // The German case can be traced: 100 less the fee of 0.497512 is 99.502488, and at 1.08 dollars
  // to the euro that gives 92.13.
  expect(await ada('POST /fiat/withdraw/quote', { amount: '100', token, ...destination })).toMatchObject({ available: true, ...offer })
})

test('a payout is carried out once, for its owner alone, and what the bank refuses comes back', async () => {
  const request = { amount: '100', token: 'USDC', contactId: 'bank-1' }
  expect(await (await as('bob'))('POST /fiat/withdraw/prepare', request)).toMatchObject({ status: 403 })
  expect(await ada('POST /fiat/withdraw/prepare', { ...request, amount: '5000' })).toMatchObject({ status: 422 })
  const { transferId, signables } = await ada('POST /fiat/withdraw/prepare', { ...request, schema: 'bank_sepa', currency: 'EUR', rail: 'sepa' })
  const [{ message, hash }] = signables
  // Signs the decoded bytes of the message, and sends the hash along to tell which signable the
  // signature belongs to. The key is a parameter so that a wrong one can be tried.
  const signed = (key: typeof wallet) => ({ transferId, signatures: [{ hash, signature: toBase58(key.sign(fromBase58(message)!)) }] })
  // Preparing alone does not make a transfer that can be looked up.
  expect(await ada(`GET /fiat/withdraw/${transferId}`)).toMatchObject({ status: 404 })
  // A refused signature must not use up the transfer, since the next line submits the same one
  // successfully.
  expect(await ada('POST /fiat/withdraw/submit', signed(keyNamed('wallet/bob')))).toMatchObject({ status: 400 })
  expect(await ada('POST /fiat/withdraw/submit', signed(wallet))).toEqual({ transferId, status: 'pending' })
  expect(await ada('POST /fiat/withdraw/submit', signed(wallet))).toMatchObject({ status: 400, message: expect.stringContaining('already been processed') })
  // The 100 are gone as soon as the payout is submitted, while it is still pending: 1250.5 - 100.
  expect(await usdc()).toBe('1150.5')

  await pass(2000)
  expect(await ada(`GET /fiat/withdraw/${transferId}`)).toEqual({ status: 'completed' })
  const [row] = (await ada('GET /fiat/transactions')).filter(({ amount, status }: Json) => amount === '100' && status === 'completed')
  expect(row.receipt).toMatchObject({ payoutAmount: '92.13', recipient: { country: 'DE' } })
  await control(`PATCH /movements/${row.id}`, { status: 'refunded' })
  expect(await usdc()).toBe('1250.5')
})

/**
 * Prepares and signs a withdrawal but leaves submitting to the test, so that one signed
 * transaction can be submitted twice.
 */
const signedWithdrawal = async (amountCents: number) => {
  const prepared = await ada('POST /cards/collateral/withdraw/prepare', { token: 'USDC', amountCents })
  const transaction = VersionedTransaction.deserialize(Buffer.from(prepared.transaction, 'base64'))
  // `addSignature` throws unless the key is among the signers that the message names, so the
  // prepared transaction must list ada's wallet.
  transaction.addSignature(new PublicKey(wallet.bytes), wallet.sign(VersionedMessage.deserialize(transaction.message.serialize()).serialize()))
  return { signedTransaction: Buffer.from(transaction.serialize()).toString('base64') }
}
/**
 * Spending power in cents, the card's collateral in whole tokens, then the wallet in whole tokens.
 */
const cardMoney = async () => [(await ada('GET /cards/balance')).spendingPower, (await ada('GET /cards/collateral')).tokens[0].balance, await usdc()]

test('money leaves the card at once, and reaches the wallet when the chain confirms it', async () => {
  // One cent more than the spending power of 10,000.
  expect(await ada('POST /cards/collateral/withdraw/prepare', { token: 'USDC', amountCents: 10_001 })).toMatchObject({
    status: 400,
    message: expect.stringMatching(/spending power/),
  })
  const first = await signedWithdrawal(2000)
  await ada('POST /cards/collateral/withdraw/submit', first)
  expect(await ada('POST /cards/collateral/withdraw/submit', first)).toMatchObject({ status: 400, message: expect.stringContaining('already been processed') })
  // Right after a withdrawal even a single cent is turned away, with a wait of 60 seconds.
  expect(await ada('POST /cards/collateral/withdraw/prepare', { token: 'USDC', amountCents: 1 })).toMatchObject({ status: 429, retryAfterSeconds: 60 })
  // The card side has already dropped, 10,000 - 2000 cents and 120.5 - 20 tokens, but the wallet
  // still holds its old amount.
  expect(await cardMoney()).toEqual([8000, '100.5', '1250.5'])
  await pass(2000)
  expect(await cardMoney()).toEqual([8000, '100.5', '1270.5'])
})

test.each([
  ['that fails on the chain', { confirm: 'error' }],
  ['that the chain never confirms', { confirm: 'no' }],
])('a withdrawal %s leaves the money with the card', async (_, chain) => {
  await control('PUT /chain', chain)
  await ada('POST /cards/collateral/withdraw/submit', await signedWithdrawal(2000))
  await pass(2000)
  // A Solana blockhash is good for 150 blocks, so after 151 an unconfirmed transaction has
  // expired. With confirming switched on again, it must still not land.
  await control('PUT /chain', { skipBlocks: 151, confirm: 'yes' })
  expect(await cardMoney()).toEqual([10_000, '120.5', '1250.5'])
  // A new withdrawal can be prepared, so the failed one does not leave the wait in force.
  expect((await signedWithdrawal(2000)).signedTransaction).toBeTruthy()
})

test('a transfer that is confirmed twice over moves its money once', async () => {
  await control('PUT /chain', { confirm: 'no' })
  await ada('POST /cards/collateral/withdraw/submit', await signedWithdrawal(2000))
  await pass(2000)
  const [row] = (await ada('GET /portfolio/history')).filter(({ type, status }: Json) => type === 'collateral_withdrawal' && status !== 'completed')
  // The first completion is made by hand, the second comes when the chain starts to confirm.
  // Counting both would give 1290.5.
  await control(`PATCH /movements/${row.id}`, { status: 'completed' })
  await control('PUT /chain', { confirm: 'yes' })
  expect(await usdc()).toBe('1270.5')
})
