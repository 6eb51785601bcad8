import { ApiError } from '@/api/client/api-error'
import {
  isFiatChannelNotFoundError,
  isFiatEndorsementRequiredError,
  isFiatInsufficientBalanceError,
  isFiatRetryLaterError,
  resolveFiatEndorsementGate,
  resolveFiatGateReason,
} from '@/api/fiat-gates'
import type { TextKey, TranslateFn, TranslateOptions } from '@/i18n'
import { codeOf } from '@/platform/coded-error'
import { resolveDynamicErrorKey } from '@/wallet/dynamic-error'
import {
  parseTransferSubmitError,
  RENT_EXEMPT_MIN_SOL_FALLBACK,
  SolRentPrecheckError,
  TransferFailedError,
  type SolRentReason,
  type TransferSubmitFailure,
} from './transfer-failure'

const RENT_TEXTS: Record<SolRentReason, TextKey> = {
  insufficientBalance: 'dynamic.errors.insufficientFunds',
  dustBalance: 'dynamic.errors.solBalanceBelowRent',
  leavesDust: 'dynamic.errors.solRentNotMet',
}

const SUBMIT_TEXTS: Record<TransferSubmitFailure['kind'], TextKey> = {
  insufficientFundsForRent: 'dynamic.errors.solRentNotMet',
  insufficientFunds: 'dynamic.errors.insufficientFunds',
  blockhashExpired: 'dynamic.errors.transferExpired',
  alreadyProcessed: 'dynamic.errors.transferAlreadySubmitted',
  simulationFailed: 'dynamic.errors.transactionFailed',
}

/** All that some servers say of a failure. It tells people nothing. */
const STATUS_LINE =
  /^(\d{3}\b ?)?(ok|bad request|forbidden|not found|request timeout|conflict|unprocessable entity|internal server error|bad gateway|service unavailable|gateway time-?out)?$/i

/** What the backend itself says about a refusal. */
export const backendWords = (error: unknown): string | undefined =>
  error instanceof ApiError && error.status !== 401 && !STATUS_LINE.test(error.message) ? error.message : undefined

/** What is known of a failure. Whoever draws it puts it into words. */
export type Explanation = { key: TextKey; options?: TranslateOptions } | { key?: undefined; plain: string }

export const inWords = (why: Explanation, t: TranslateFn): string => (why.key ? t(why.key, why.options) : why.plain)

/** The first that knows the error words it, so the order is part of the meaning. */
const READERS: ((error: unknown) => Explanation | false | null | undefined)[] = [
  (error) => resolveFiatEndorsementGate(error) && { key: 'fiat.errors.endorsementRequired' },
  (error) => {
    const reason = resolveFiatGateReason(error)
    return reason && { key: `fiat.errors.${reason}Required` }
  },
  (error) => isFiatInsufficientBalanceError(error) && { key: 'fiat.errors.insufficientBalance' },
  (error) => isFiatEndorsementRequiredError(error) && { key: 'fiat.errors.endorsementRequired' },
  (error) => isFiatChannelNotFoundError(error) && { key: 'fiat.errors.settlementUnavailable' },
  (error) => isFiatRetryLaterError(error) && { key: 'fiat.errors.retryLater' },
  (error) => error instanceof SolRentPrecheckError && { key: RENT_TEXTS[error.reason], options: { amount: error.rentSol } },
  (error) => codeOf(error) === 'transfer_already_submitted' && { key: 'dynamic.errors.transferAlreadySubmitted' },
  (error) => error instanceof TransferFailedError && { plain: error.message },
  (error) => {
    const failure = parseTransferSubmitError(error)
    return failure && { key: SUBMIT_TEXTS[failure.kind], options: { amount: RENT_EXEMPT_MIN_SOL_FALLBACK } }
  },
  (error) => {
    const plain = backendWords(error)
    return plain !== undefined && { plain }
  },
]

function explain(error: unknown): Explanation | undefined {
  for (const read of READERS) {
    const why = read(error)
    if (why) return why
  }
  return undefined
}

/** One sentence for any failure, whoever raised it. */
export const resolveDynamicErrorMessage = (error: unknown, t: TranslateFn): string => inWords(explain(error) ?? { key: resolveDynamicErrorKey(error) }, t)

/** The same where money was to move: a failure that nobody knows is not about saved information, and whoever reads it is still signed in. */
export function explainPaymentError(error: unknown): Explanation {
  const key = resolveDynamicErrorKey(error, 'payment')
  return explain(error) ?? { key: key === 'dynamic.errors.unauthorized' ? 'dynamic.errors.unknown' : key }
}
