/*
 * Checks the fee summary and the signature marks on transactions that are really compiled, but
 * never sent. The payer decides whether one is sponsored and how many signatures it needs. With
 * the sponsor paying there are two, as the wallet still signs for its transfer.
 */
import { ComputeBudgetProgram, Keypair, SystemProgram, TransactionMessage, VersionedTransaction, type TransactionInstruction } from '@solana/web3.js'
import { expect, test } from 'vitest'
import { describeSponsorGas } from './fee-summary'
import { markSignedForNoSponsorship, signatureBy } from './signature-slots'

const [wallet, sponsor, stranger] = [Keypair.generate().publicKey, Keypair.generate().publicKey, Keypair.generate().publicKey]
const transfer = SystemProgram.transfer({ fromPubkey: wallet, toPubkey: stranger, lamports: 1 })
const limit = (units: number) => ComputeBudgetProgram.setComputeUnitLimit({ units })
const price = (microLamports: number) => ComputeBudgetProgram.setComputeUnitPrice({ microLamports })

/**
 * The blockhash only has to be 32 bytes in base58, which an address is too.
 */
const transaction = (payerKey: typeof wallet, ...instructions: TransactionInstruction[]) =>
  new VersionedTransaction(new TransactionMessage({ payerKey, recentBlockhash: stranger.toBase58(), instructions }).compileToV0Message())

// Each signature costs 5000 lamports, and the budget adds limit × price / 1,000,000, rounded up.
// With the sponsor: 2 × 5000 + 200 = 10200. A part of a lamport: 0.45 counts as 1, so 5001.
// Without a limit the three instructions, the price among them, count 200,000 units each: 5000 +
// 600,000.
test.each([
  ['no budget', wallet, [transfer], { sponsored: false, signatures: 1, estimatedFeeLamports: 5000, estimatedFeeSol: '0.000005000' }],
  [
    'limit, price and a sponsor',
    sponsor,
    [limit(200_000), price(1000), transfer],
    { sponsored: true, signatures: 2, estimatedFeeLamports: 10200, estimatedFeeSol: '0.000010200' },
  ],
  ['a part of a lamport', wallet, [limit(150_000), price(3), transfer], { estimatedFeeLamports: 5001 }],
  ['no limit but three instructions', wallet, [price(1_000_000), transfer, transfer], { estimatedFeeLamports: 605_000, computeUnitLimit: undefined }],
  ['a price of 0', wallet, [price(0), transfer], { estimatedFeeLamports: 5000, computeUnitPriceMicroLamports: '0' }],
])('the fee with %s', (_, payer, instructions, summary) => {
  expect(describeSponsorGas(transaction(payer, ...instructions), wallet)).toMatchObject({ feePayer: payer.toBase58(), ...summary })
})

test('only a key that must sign can be marked', () => {
  const sponsored = transaction(sponsor, transfer)
  expect(markSignedForNoSponsorship(sponsored, stranger)).toBe(false)
  expect(signatureBy(sponsored, wallet)).toBeUndefined()
  expect(markSignedForNoSponsorship(sponsored, wallet)).toBe(true)
  // The payer has slot 0 and the wallet slot 1. Only the wallet's slot is filled, with 64 bytes of
  // 1.
  expect(sponsored.signatures).toEqual([new Uint8Array(64), new Uint8Array(64).fill(1)])
})
