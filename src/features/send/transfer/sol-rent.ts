import type { SolRentReason } from '@/failures'
import { askChain } from '@/features/payments'
import { formatAmountToDecimalString, money } from '@/money'

/** What an account without data must keep, as long as the chain has not told. */
const FALLBACK_RENT_EXEMPT_MIN_LAMPORTS = 890880n
const SOL_DECIMALS = 9

let lastKnown = FALLBACK_RENT_EXEMPT_MIN_LAMPORTS
let asked: Promise<bigint> | undefined

/** The chain is asked once for all, and again only after a failure. */
export function getRentExemptMinLamports(): Promise<bigint> {
  asked ??= readMinimum().catch(() => {
    asked = undefined
    return lastKnown
  })
  return asked
}

async function readMinimum(): Promise<bigint> {
  lastKnown = BigInt(await askChain((chain) => chain.getMinimumBalanceForRentExemption(0)))
  return lastKnown
}

export const getRentExemptMinLamportsSync = (): bigint => lastKnown

export type SolRentVerdict = 'ok' | SolRentReason

/** A wallet may be emptied, or must keep the least that the chain allows. All in lamports. */
export function validateSolSend(amount: bigint, balance: bigint, minimum: bigint): SolRentVerdict {
  const rest = balance - amount
  if (rest < 0n) return 'insufficientBalance'
  if (rest === 0n || rest >= minimum) return 'ok'
  return balance < minimum ? 'dustBalance' : 'leavesDust'
}

export const solToLamports = (sol: string): bigint => BigInt(money(sol).shiftedBy(SOL_DECIMALS).decimalPlaces(0).toFixed())

export const lamportsToSol = (lamports: bigint): string => formatAmountToDecimalString(money(String(lamports)).shiftedBy(-SOL_DECIMALS))
