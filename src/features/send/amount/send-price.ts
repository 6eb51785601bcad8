import type { SwapQuoteRequest, TokenOption } from '@/api'
import type { SendRecipient } from '@/features/recipients'
import type { AmountEntryMode } from '../session'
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
