import { PublicKey, TransactionInstruction, TransactionMessage, VersionedTransaction } from '@solana/web3.js'
import { keyNamed } from './keys'
import type { World } from './world'

const MEMO_PROGRAM = new PublicKey('MemoSq4gqABAXKb96qnH8TysNcWxMyWCqXgDLGmfcHr')

/** What the backend gives to the wallet to sign for an order: a memo with its id. Unsponsored, the wallet is the first key. */
export function transactionFor(world: World, id: string, wallet: string, { isSponsored = true, isSigned = true } = {}): VersionedTransaction {
  const signer = new PublicKey(wallet)
  const sponsor = keyNamed('sponsor')
  const memo = new TransactionInstruction({ programId: MEMO_PROGRAM, keys: [{ pubkey: signer, isSigner: true, isWritable: false }], data: Buffer.from(id) })
  const payerKey = isSponsored ? new PublicKey(sponsor.bytes) : signer
  const message = new TransactionMessage({ payerKey, recentBlockhash: world.chain.blockhash(), instructions: [memo] }).compileToV0Message()
  const transaction = new VersionedTransaction(message)
  if (isSponsored && isSigned) transaction.signatures[0] = sponsor.sign(message.serialize())
  return transaction
}
