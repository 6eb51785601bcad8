/*
 * Estimates the network fee of a transaction from its message alone, without asking the network.
 * The budget instructions give the unit limit and price, and the priority part they make is added
 * to a flat charge per signature. The first account key is the payer, and comparing it with the
 * wallet tells who pays.
 */
import type { PublicKey, VersionedTransaction } from '@solana/web3.js'

const COMPUTE_BUDGET_PROGRAM = 'ComputeBudget111111111111111111111111111111'
const SET_UNIT_LIMIT = 2
const SET_UNIT_PRICE = 3
const UNITS_PER_INSTRUCTION = 200_000
const LAMPORTS_PER_SIGNATURE = 5000
const MICRO = 1_000_000n
const SOL_DECIMALS = 9

/** What a transaction will cost, and whom. For the log alone. */
export type SponsorGasSummary = {
  feePayer?: string
  /** Somebody else than the wallet pays. */
  sponsored: boolean
  signatures: number
  computeUnitLimit?: number
  computeUnitPriceMicroLamports?: string
  estimatedFeeLamports: number
  estimatedFeeSol: string
}

export function describeSponsorGas({ message }: VersionedTransaction, wallet: PublicKey): SponsorGasSummary {
  const { staticAccountKeys, compiledInstructions, header } = message
  const [payer] = staticAccountKeys
  // Gives -1 if the program is not among the keys, which no instruction's index equals, so limit
  // and price stay undefined.
  const budgetProgram = staticAccountKeys.findIndex((key) => key.toBase58() === COMPUTE_BUDGET_PROGRAM)
  let limit: number | undefined
  let price: bigint | undefined
  for (const { programIdIndex, data } of compiledInstructions) {
    if (programIdIndex !== budgetProgram) continue
    // The bytes may be a window into a larger buffer, hence the offset. Byte 0 tells the kind, and
    // the little-endian number starts at byte 1.
    const view = new DataView(data.buffer, data.byteOffset, data.byteLength)
    if (data[0] === SET_UNIT_LIMIT) limit = view.getUint32(1, true)
    if (data[0] === SET_UNIT_PRICE) price = view.getBigUint64(1, true)
  }

  const units = BigInt(limit ?? compiledInstructions.length * UNITS_PER_INSTRUCTION)
  // Rounds up to whole lamports: 200,000 units at a price of 1 give (200,000 + 999,999) /
  // 1,000,000 = 1.
  const priority = (units * (price ?? 0n) + MICRO - 1n) / MICRO
  const fee = BigInt(header.numRequiredSignatures * LAMPORTS_PER_SIGNATURE) + priority
  // At least ten digits leave one before the point: 5000 becomes 0000005000, then 0.000005000.
  const digits = String(fee).padStart(SOL_DECIMALS + 1, '0')
  return {
    feePayer: payer?.toBase58(),
    sponsored: payer !== undefined && !payer.equals(wallet),
    signatures: header.numRequiredSignatures,
    computeUnitLimit: limit,
    computeUnitPriceMicroLamports: price?.toString(),
    estimatedFeeLamports: Number(fee),
    estimatedFeeSol: `${digits.slice(0, -SOL_DECIMALS)}.${digits.slice(-SOL_DECIMALS)}`,
  }
}
