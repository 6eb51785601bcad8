import type { SwapQuoteRequest } from '@/api'
import type { ConfirmUserPaysGas, ReadPasscode } from '@/features/payments'
import { resolvePaymentErrorMessage } from '@/failures'
import type { TranslateFn } from '@/i18n'
import type { TransferOutcome } from './outcome'

export type SwapRunResult = {
  outcome: TransferOutcome
  orderId: string
  /** The least that the order delivers. */
  toAmountMin: string
  /** Where to; null: it stays in the wallet. */
  recipient: string | null
}

type RunSwap = (
  request: SwapQuoteRequest,
  readPasscode: ReadPasscode,
  onStage?: (stage: 'preparing' | 'signing' | 'submitting' | 'confirming') => void,
  confirmUserPaysGas?: ConfirmUserPaysGas,
) => Promise<SwapRunResult>

type ResolveSwapErrorMessage = (error: unknown, t: TranslateFn) => { message: string; retryable: boolean }

/** Exchanges are not open yet. Both of these come from their room once it stands. */
export const runSwap: RunSwap = () => Promise.reject(new Error('swap_unavailable'))

export const resolveSwapErrorMessage: ResolveSwapErrorMessage = (error, t) => ({ message: resolvePaymentErrorMessage(error, t), retryable: true })
