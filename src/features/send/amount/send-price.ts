import type { SwapQuoteRequest, TokenOption } from '@/api'
import type { ConfirmedPrice } from '@/features/payments'
import type { SendRecipient } from '@/features/recipients'
import type { TranslateFn } from '@/i18n'
import type { AmountEntryMode } from '../session'
import { formatExchanged, type SendSwapQuoteState } from './exchange-price'
import type { PaymentDetail } from './payment-details'

export type WantedPrice = { recipient: SendRecipient; currency: TokenOption; amount: string; entryMode: AmountEntryMode }

/** What a typed amount brings and costs. Most sends cost nothing, and never have a price. */
export type SendPrice = {
  receiverGets?: string
  /** What the exchange has to keep. */
  promised?: ConfirmedPrice
  isLoading: boolean
  /** There should be a price, and there is none. */
  isUnavailable: boolean
  /** This very amount is refused. */
  isRefused: boolean
  /** Nobody goes on with it. */
  isBlocked: boolean
  problem?: string
  details?: { subtitle: string; rows: PaymentDetail[] }
  /** The exchange that has to come first. */
  swap?: SwapQuoteRequest
}

/** Of a send to which an exchange may belong. */
export function priceOfExchange(
  { dto, ready, loading, unpriced, receiverGets, promised, missingSolAmount, errorMessage, feeRows, feeSubtitle }: SendSwapQuoteState,
  needsSwap: boolean,
  t: TranslateFn,
): SendPrice {
  return {
    receiverGets,
    promised,
    isLoading: loading,
    isUnavailable: needsSwap && !loading && !unpriced && !receiverGets,
    isRefused: false,
    isBlocked: needsSwap && !ready,
    problem: missingSolAmount ? t('swap.insufficientSol', { amount: missingSolAmount }) : errorMessage,
    details: feeRows && feeSubtitle ? { subtitle: feeSubtitle, rows: feeRows } : undefined,
    swap: dto,
  }
}

/** With what an order has offered in the place of an earlier price. */
export function repriced(price: SendPrice, toAmountMin: string): SendPrice {
  const receiverGets = formatExchanged(toAmountMin, price.swap!.toToken)
  const rows = price.details?.rows.map((row) => (row.value === price.receiverGets ? { ...row, value: receiverGets } : row))
  return { ...price, receiverGets, promised: { toAmountMin }, details: price.details && { ...price.details, rows: rows! } }
}
