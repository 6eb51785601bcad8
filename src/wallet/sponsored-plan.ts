import type { PublicKey, TransactionInstruction, VersionedTransaction } from '@solana/web3.js'
import type { Solana } from '@/platform/solana'

const FEE_PROGRAM = 'ComputeBudget111111111111111111111111111111'
const TOKEN_ACCOUNT_PROGRAM = 'ATokenGPvbdGVxr1b2hvZbsiqW5xWH25efTNsLJA8knL'

/**
 * Whether a sponsor has left the planned transaction as it was. The wallet's signature holds for every instruction that
 * names it, so these have to be the planned ones, in their order. Others may only pay: the fee, and the recipient's
 * token account. What is added may only set the fee.
 */
export function isStillThePlan({ TransactionMessage }: Solana, sponsored: VersionedTransaction, planned: VersionedTransaction, wallet: PublicKey): boolean {
  // Keys that stand in tables elsewhere cannot be read here, and fail.
  const instructionsOf = ({ message }: VersionedTransaction) => TransactionMessage.decompile(message).instructions
  const wanted = instructionsOf(planned)
  for (const instruction of instructionsOf(sponsored)) {
    if (wanted[0] && isSame(instruction, wanted[0], wallet)) wanted.shift()
    else if (instruction.programId.toBase58() !== FEE_PROGRAM || instruction.keys.some(({ pubkey }) => pubkey.equals(wallet))) return false
  }
  return wanted.length === 0
}

function isSame(given: TransactionInstruction, wanted: TransactionInstruction, wallet: PublicKey): boolean {
  const mayBePaidByOthers = wanted.programId.toBase58() === TOKEN_ACCOUNT_PROGRAM
  const isSameKey = ({ pubkey }: { pubkey: PublicKey }, at: number) =>
    Boolean(wanted.keys[at]?.pubkey.equals(pubkey)) || (mayBePaidByOthers && at === 0 && !pubkey.equals(wallet))
  return (
    given.programId.equals(wanted.programId) &&
    given.keys.length === wanted.keys.length &&
    given.keys.every(isSameKey) &&
    given.data.length === wanted.data.length &&
    given.data.every((byte, at) => byte === wanted.data[at])
  )
}
