import { isRefusal, readSwapError, stablecoinFiat, type SwapErrorInfo } from '@/api'
import { resolvePaymentErrorMessage } from '@/failures'
import type { TextKey, TranslateFn } from '@/i18n'
import { Decimal, formatMoneyAmount, formatTokenAmount, isPositive, money } from '@/money'

export type SwapErrorMessage = {
  message: string
  /** Whether the same exchange may simply be tried again. */
  retryable: boolean
}

/** `code` is the error's own message; `refusal` what the backend says about it, if it comes from there. */
type Failure = { code?: string; refusal?: SwapErrorInfo }
type Row = [fits: (failure: Failure) => boolean, text: TextKey | ((refusal: SwapErrorInfo, t: TranslateFn) => string), retryable: boolean]

const code = (wanted: string) => (failure: Failure) => failure.code === wanted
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

/** One sentence for whatever went wrong with a price, an exchange or a card payment that needs one. */
export function resolveSwapErrorMessage(error: unknown, t: TranslateFn): SwapErrorMessage {
  const refusal = readSwapError(error)
  const row = ROWS.find(([fits]) => fits({ code: error instanceof Error ? error.message : undefined, refusal }))
  if (!row) {
    // After a fault, unlike a refusal, nobody knows what was done, and the next run finds out.
    return { message: resolvePaymentErrorMessage(error, t), retryable: !isRefusal(error) || refusal?.retryable === true }
  }
  const [, text, retryable] = row
  return { message: typeof text === 'string' ? t(text) : text(refusal!, t), retryable }
}

/** Why there is no price. Where nobody knows, there is nothing to press either. */
export function resolvePriceErrorMessage(error: unknown, t: TranslateFn): string {
  const { message } = resolveSwapErrorMessage(error, t)
  return message === t('dynamic.errors.unknown') ? t('fiat.errors.noPrice') : message
}

function tooSmall({ minimumAmount, token }: SwapErrorInfo, t: TranslateFn): string {
  if (!token || !isPositive(minimumAmount)) return t('swap.errors.amountTooSmall')
  return t('swap.errors.amountBelowMinimum', { minimum: minimumText(money(minimumAmount), token) })
}

/** Rounded up, since what it says must be enough. */
function minimumText(minimum: Decimal, token: string): string {
  const fiat = stablecoinFiat(token)
  const rounded = fiat || minimum.gte(1) ? minimum.decimalPlaces(2, Decimal.ROUND_UP) : minimum.precision(4, Decimal.ROUND_UP)
  return fiat ? formatMoneyAmount(rounded, fiat.code) : formatTokenAmount(rounded, token)
}
