import { isRefusal, readSwapError, stablecoinFiat, type SwapErrorInfo } from '@/api'
import { explainPaymentError, inWords, type Explanation } from '@/failures'
import type { TextKey, TranslateFn } from '@/i18n'
import { Decimal, formatMoneyAmount, formatTokenAmount, isPositive, money } from '@/money'
import { codeOf, type ErrorCode } from '@/platform/coded-error'

export type SwapErrorMessage = {
  message: string
  /** Whether the same exchange may simply be tried again. */
  retryable: boolean
}

/** `refusal` is what the backend says about it, if it comes from there. */
type Failure = { code?: ErrorCode; refusal?: SwapErrorInfo }
type Row = [fits: (failure: Failure) => boolean, text: TextKey | ((refusal: SwapErrorInfo) => Explanation), retryable: boolean]

const code = (wanted: ErrorCode) => (failure: Failure) => failure.code === wanted
const reason =
  (wanted: string) =>
  ({ refusal }: Failure) =>
    refusal?.reason === wanted
const lifi =
  (...codes: number[]) =>
  ({ refusal }: Failure) =>
    refusal?.lifiCode !== undefined && codes.includes(refusal.lifiCode)

const isDown = ({ refusal }: Failure) => refusal?.status === 503

/** The first that fits decides, so the order is part of the meaning. */
const ROWS: Row[] = [
  [code('swap_failed'), 'swap.errors.failed', true],
  [code('swap_price_changed'), 'swap.errors.priceChanged', true],
  [code('swap_user_pays_gas_declined'), 'swap.errors.userPaysGasDeclined', true],
  [(failure) => code('swap_expired')(failure) || reason('quote_expired')(failure), 'swap.errors.quoteExpired', true],
  [reason('sponsor_unavailable'), 'swap.errors.sponsorUnavailable', true],
  [reason('broadcast_unavailable'), 'swap.errors.broadcastUnavailable', true],
  [(failure) => (isDown(failure) && failure.refusal?.retryAfterSeconds !== undefined) || lifi(1005)(failure), 'swap.errors.rateLimited', true],
  [reason('insufficient_balance'), 'swap.insufficientBalance', false],
  [reason('insufficient_sol_for_network_cost'), 'swap.errors.insufficientSol', false],
  [reason('amount_below_minimum'), tooSmall, false],
  [reason('transaction_mismatch'), 'swap.errors.failed', false],
  [reason('simulation_failed'), 'swap.errors.simulationFailed', true],
  [lifi(1002), 'swap.errors.noRoute', false],
  [lifi(1001, 1011), 'swap.errors.failed', false],
  [isDown, 'dynamic.errors.serviceUnreachable', true],
]

/** Of a price, an exchange or a card payment that needs one. */
export function explainSwapError(error: unknown): Explanation & Pick<SwapErrorMessage, 'retryable'> {
  const refusal = readSwapError(error)
  const row = ROWS.find(([fits]) => fits({ code: codeOf(error), refusal }))
  // After a fault, unlike a refusal, nobody knows what was done, and the next run finds out.
  if (!row) return { ...explainPaymentError(error), retryable: !isRefusal(error) || refusal?.retryable === true }
  const [, text, retryable] = row
  return { ...(typeof text === 'string' ? { key: text } : text(refusal!)), retryable }
}

export function resolveSwapErrorMessage(error: unknown, t: TranslateFn): SwapErrorMessage {
  const why = explainSwapError(error)
  return { message: inWords(why, t), retryable: why.retryable }
}

/** Why there is no price. Where nobody knows, there is nothing to press either. */
export function resolvePriceErrorMessage(error: unknown, t: TranslateFn): string {
  const why = explainSwapError(error)
  return why.key === 'dynamic.errors.unknown' ? t('fiat.errors.noPrice') : inWords(why, t)
}

function tooSmall({ minimumAmount, token }: SwapErrorInfo): Explanation {
  if (!token || !isPositive(minimumAmount)) return { key: 'swap.errors.amountTooSmall' }
  return { key: 'swap.errors.amountBelowMinimum', options: { minimum: minimumText(money(minimumAmount), token) } }
}

/** Rounded up, since what it says must be enough. */
function minimumText(minimum: Decimal, token: string): string {
  const fiat = stablecoinFiat(token)
  const rounded = fiat || minimum.gte(1) ? minimum.decimalPlaces(2, Decimal.ROUND_UP) : minimum.precision(4, Decimal.ROUND_UP)
  return fiat ? formatMoneyAmount(rounded, fiat.code) : formatTokenAmount(rounded, token)
}
