import { ApiError } from '@/api/client/api-error'

export type TransferSubmitFailure = {
  kind: 'insufficientFundsForRent' | 'insufficientFunds' | 'blockhashExpired' | 'alreadyProcessed' | 'simulationFailed'
}

/** The first that fits decides, so the order is part of the meaning. */
const SIGNS: [kind: TransferSubmitFailure['kind'], ...signs: string[]][] = [
  ['insufficientFundsForRent', 'insufficientfundsforrent'],
  ['insufficientFunds', 'insufficientfunds', 'insufficient lamports', 'no record of a prior credit'],
  ['blockhashExpired', 'blockhashnotfound', 'blockhash not found'],
  ['alreadyProcessed', 'alreadyprocessed', 'already been processed'],
  ['simulationFailed', 'transaction simulation failed'],
]

/** The chain's refusal of a signed transfer, as the backend passes it on. */
export function parseTransferSubmitError(error: unknown): TransferSubmitFailure | null {
  if (!(error instanceof ApiError)) return null
  const message = error.message.toLowerCase()
  const kind = SIGNS.find(([, ...signs]) => signs.some((sign) => message.includes(sign)))?.[0]
  return kind ? { kind } : null
}

/** What an account without data must keep: 890880 lamports. */
export const RENT_EXEMPT_MIN_SOL_FALLBACK = '0.00089088'

export type SolRentReason = 'insufficientBalance' | 'dustBalance' | 'leavesDust'

/** A send of SOL that would leave less than the chain lets an account keep. */
export class SolRentPrecheckError extends Error {
  // Written out, since a release build renames classes.
  override readonly name = 'SolRentPrecheckError'

  constructor(
    readonly reason: SolRentReason,
    /** The least that must stay, in SOL as decimal text. */
    readonly rentSol: string,
  ) {
    super(`sol_rent_precheck_${reason}`)
  }
}

/** A transfer that was taken and failed later. The message is the backend's, for people. */
export class TransferFailedError extends Error {
  override readonly name = 'TransferFailedError'
}
