/*
 * Tries isStillThePlan with a table of sponsor answers, each next to whether it may pass. Every
 * answer is compiled with the sponsor as payer and compared with one fixed plan in which Ada pays:
 * open Bob's token account, then transfer 5 units.
 */
import { createAssociatedTokenAccountIdempotentInstruction, createTransferCheckedInstruction } from '@solana/spl-token'
import { ComputeBudgetProgram, Keypair, SystemProgram, TransactionMessage, VersionedTransaction, type PublicKey, type TransactionInstruction } from '@solana/web3.js'
import { expect, test } from 'vitest'
import { isStillThePlan } from './sponsored-plan'

const [ada, bob, sponsor, mint, from, to] = Array.from({ length: 6 }, () => Keypair.generate().publicKey) as [
  PublicKey,
  PublicKey,
  PublicKey,
  PublicKey,
  PublicKey,
  PublicKey,
]
/**
 * A blockhash is 32 bytes in base58, just like a public key, so Ada's key serves as one without a
 * network.
 */
const paidBy = (payerKey: PublicKey, ...instructions: TransactionInstruction[]) =>
  new VersionedTransaction(new TransactionMessage({ payerKey, recentBlockhash: ada.toBase58(), instructions }).compileToV0Message())

const account = (payer: PublicKey, owner = bob) => createAssociatedTokenAccountIdempotentInstruction(payer, to, owner, mint)
/**
 * Amounts are in base units. With 6 decimals, 5 stands for 0.000005 of the token.
 */
const pay = (amount: number, target = to) => createTransferCheckedInstruction(from, mint, target, ada, amount, 6)
const price = ComputeBudgetProgram.setComputeUnitPrice({ microLamports: 1000 })
const tip = (payer: PublicKey) => SystemProgram.transfer({ fromPubkey: payer, toPubkey: sponsor, lamports: 1 })
/**
 * The same price instruction with the wallet added as a signer, to show that a price passes only
 * while it leaves the wallet out.
 */
const namingAda = { ...price, keys: [{ pubkey: ada, isSigner: true, isWritable: true }] } as TransactionInstruction

// The payer of the token account may change, as with Bob, but not to Ada, whose money that would
// cost. Extra instructions are refused even when the sponsor pays for them; the price is the one
// addition that passes.
test.each<[string, TransactionInstruction[], boolean]>([
  ['the plan as it was', [account(sponsor), pay(5)], true],
  ['another payer of the token account, and a price', [price, account(bob), pay(5)], true],
  ['another amount', [account(sponsor), pay(1000)], false],
  ['another recipient', [account(sponsor), pay(5, from)], false],
  ['a token account of somebody else', [account(sponsor, sponsor), pay(5)], false],
  ['a token account that the sender pays after all', [account(ada), pay(5)], false],
  ['a part of the plan', [account(sponsor)], false],
  ['the plan twice', [account(sponsor), pay(5), pay(5)], false],
  ['another order', [pay(5), account(sponsor)], false],
  ['something more from the wallet', [account(sponsor), pay(5), tip(ada)], false],
  ['something more from the sponsor', [account(sponsor), pay(5), tip(sponsor)], false],
  ['a price that names the wallet', [namingAda, account(sponsor), pay(5)], false],
])('a sponsor that answers with %s', (_, answer, isPlan) => {
  const planned = paidBy(ada, account(sponsor), pay(5))
  expect(isStillThePlan({ TransactionMessage } as never, paidBy(sponsor, ...answer), planned, ada)).toBe(isPlan)
})
