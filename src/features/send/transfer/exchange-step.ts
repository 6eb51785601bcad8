import { getSwapOrder, type SwapQuoteRequest } from '@/api'
import type { ConfirmUserPaysGas, ReadPasscode, Run } from '@/features/payments'
import { runSwap, type SwapRunResult } from './exchange'

/** The exchange within a card payment, and what a task remembers of it. */
export type ExchangeStep = {
  request: SwapQuoteRequest
  readPasscode: ReadPasscode
  confirmUserPaysGas?: ConfirmUserPaysGas
  /** What the run ends with while the order is under way. */
  pendingCode: 'card_withdraw_swap_pending' | 'card_topup_swap_pending'
  order?: SwapRunResult
}

/** Exchanges once. An order that was under way when the last run ended is looked up first, and only one that came to nothing is replaced. */
export async function exchangeOnce(run: Run, step: ExchangeStep): Promise<SwapRunResult> {
  const { request, readPasscode, confirmUserPaysGas, pendingCode } = step
  if (step.order?.outcome === 'pending') {
    const { orderId } = step.order
    const { status } = await run.step(() => getSwapOrder(orderId))
    if (status === 'completed') step.order.outcome = 'completed'
    else if (status === 'failed' || status === 'expired') step.order = undefined
  }
  step.order ??= { ...(await run.step(() => runSwap(request, readPasscode, undefined, confirmUserPaysGas))) }
  if (step.order.outcome === 'pending') throw new Error(pendingCode)
  return step.order
}
