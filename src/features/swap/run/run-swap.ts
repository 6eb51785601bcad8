import type { SwapQuoteRequest } from '@/api'
import type { TransferOutcome } from '@/features/send'

export type SwapStage = 'preparing' | 'signing' | 'submitting' | 'confirming'

export type SwapRunResult = {
  outcome: TransferOutcome
  orderId: string
  /** The least that the order delivers. */
  toAmountMin: string
  /** Where to; null: it stays in the wallet. */
  recipient: string | null
}

export type ReadPasscode = () => Promise<string | null | undefined>

/** Asks whether the person pays the network's fee, in SOL. */
export type ConfirmUserPaysGas = (sol: string) => Promise<boolean>

export const runSwap = (
  _request: SwapQuoteRequest,
  _readPasscode: ReadPasscode,
  _onStage?: (stage: SwapStage) => void,
  _confirmUserPaysGas?: ConfirmUserPaysGas,
): Promise<SwapRunResult> => Promise.reject(new Error('swap_unavailable'))
