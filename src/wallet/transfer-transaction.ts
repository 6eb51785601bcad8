import type { Connection, PublicKey, TransactionInstruction, VersionedTransaction } from '@solana/web3.js'
import { logWarning } from '@/platform/log'
import type { Solana } from '@/platform/solana'

const MEMO_PROGRAM = 'MemoSq4gqABAXKb96qnH8TysNcWxMyWCqXgDLGmfcHr'
const COMMITMENT = 'confirmed'

/** What the app needs to build the transfer's transaction. Keys are in base58. */
export type PreparedTransfer = {
  transferId: string
  senderAddress: string
  recipientAddress: string
  /** SOL has the native mint. */
  mint: string
  /** Pays for the recipient's token account. */
  feePayer: string
  blockhash: string
}

export type TransferSigningRequest = {
  prepared: PreparedTransfer
  /** In the token's smallest unit. */
  amountBaseUnits: bigint
  /** Opens a wallet without a managed password. */
  passcode: string
  /** Everybody can read it on the chain. */
  onchainMemo?: string
}

type PlannedTransfer = {
  sender: PublicKey
  /** Both are unsigned. Here the prepared payer pays for the recipient's token account … */
  withPreparedPayer: () => VersionedTransaction
  /** … and here the sender does. */
  paidBySender: () => VersionedTransaction
}

export async function planTransfer(solana: Solana, connection: Connection, request: TransferSigningRequest): Promise<PlannedTransfer> {
  const { PublicKey, SystemProgram, TransactionMessage, VersionedTransaction, NATIVE_MINT } = solana
  const { prepared, amountBaseUnits, onchainMemo } = request
  const sender = new PublicKey(prepared.senderAddress)
  const recipient = new PublicKey(prepared.recipientAddress)
  const mint = new PublicKey(prepared.mint)
  const pay = mint.equals(NATIVE_MINT)
    ? () => [SystemProgram.transfer({ fromPubkey: sender, toPubkey: recipient, lamports: amountBaseUnits })]
    : await tokenTransfer(solana, connection, { sender, recipient, mint, amount: amountBaseUnits })
  const memo = onchainMemo ? [memoOf(solana, sender, onchainMemo)] : []

  const transaction = (tokenAccountPayer: PublicKey) => {
    const instructions = [...pay(tokenAccountPayer), ...memo]
    return new VersionedTransaction(new TransactionMessage({ payerKey: sender, recentBlockhash: prepared.blockhash, instructions }).compileToV0Message())
  }
  return { sender, withPreparedPayer: () => transaction(readPayer(solana, prepared.feePayer) ?? sender), paidBySender: () => transaction(sender) }
}

function readPayer({ PublicKey }: Solana, address: string): PublicKey | undefined {
  try {
    return new PublicKey(address)
  } catch {
    logWarning('[wallet] prepared.feePayer is not a valid pubkey, using sender as ATA payer', address)
    return undefined
  }
}

type TokenTransfer = { sender: PublicKey; recipient: PublicKey; mint: PublicKey; amount: bigint }

async function tokenTransfer(solana: Solana, connection: Connection, { sender, recipient, mint, amount }: TokenTransfer) {
  const { getAssociatedTokenAddressSync, createAssociatedTokenAccountIdempotentInstruction } = solana
  // There are two token programs. Every address and instruction below depends on the one that owns the mint.
  const program = (await connection.getAccountInfo(mint, COMMITMENT))?.owner ?? solana.TOKEN_PROGRAM_ID
  const { decimals } = await solana.getMint(connection, mint, COMMITMENT, program)
  const from = getAssociatedTokenAddressSync(mint, sender, false, program)
  // A recipient may be an address that no key belongs to.
  const to = getAssociatedTokenAddressSync(mint, recipient, true, program)
  const transfer = await solana.createTransferCheckedWithTransferHookInstruction(connection, from, mint, to, sender, amount, decimals, [], COMMITMENT, program)
  return (payer: PublicKey) => [createAssociatedTokenAccountIdempotentInstruction(payer, to, recipient, mint, program), transfer]
}

function memoOf({ PublicKey, TransactionInstruction }: Solana, sender: PublicKey, text: string): TransactionInstruction {
  const data = new TextEncoder().encode(text) as TransactionInstruction['data']
  return new TransactionInstruction({ programId: new PublicKey(MEMO_PROGRAM), keys: [{ pubkey: sender, isSigner: true, isWritable: false }], data })
}
