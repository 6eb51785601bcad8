import type { SwapQuoteRequest, TokenOption } from '@/api'
import type { SendRecipient } from '@/features/recipients'
import type { TranslateFn } from '@/i18n'
import type { AmountEntryMode } from '../session'
import type { SendSwapQuoteState } from './exchange-price'
import type { PaymentDetail } from './payment-details'

export type WantedPrice = { recipient: SendRecipient; currency: TokenOption; amount: string; entryMode: AmountEntryMode }

/** What a typed amount brings and costs. Most sends cost nothing, and never have a price. */
export type SendPrice = {
  receiverGets?: string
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
  { dto, ready, loading, unpriced, receiverGets, missingSolAmount, errorMessage, feeRows, feeSubtitle }: SendSwapQuoteState,
  needsSwap: boolean,
  t: TranslateFn,
): SendPrice {
  return {
    receiverGets,
    isLoading: loading,
    isUnavailable: needsSwap && !loading && !unpriced && !receiverGets,
    isRefused: false,
    isBlocked: needsSwap && !ready,
    problem: missingSolAmount ? t('swap.insufficientSol', { amount: missingSolAmount }) : errorMessage,
    details: feeRows && feeSubtitle ? { subtitle: feeSubtitle, rows: feeRows } : undefined,
    swap: dto,
  }
}
