import { hashKey } from '@tanstack/react-query'
import type { SwapPrepared, SwapQuoteRequest } from '@/api'
import { isFoundAfter, isSeenBy, type Run } from '@/features/payments'
import { onSessionEnd } from '@/session'

/** An order that has been submitted, as far as anybody knows. */
export type SubmittedOrder = Pick<SwapPrepared, 'orderId' | 'toAmountMin'> & {
  recipient: string | null
  request: SwapQuoteRequest
  signedTransaction: string
  submittedAt: number
  /** Whoever ran this request has heard how it ended. */
  isHeard?: boolean
}

/** In memory alone: after a restart nothing is sent by itself, and the activity list tells what went out. */
const submitted = new Set<SubmittedOrder>()

onSessionEnd('submitted exchanges', () => submitted.clear())

/** Right before it is sent. */
export function remember(order: SubmittedOrder): void {
  order.submittedAt = Date.now()
  submitted.add(order)
}

export function forget({ orderId }: Pick<SubmittedOrder, 'orderId'>): void {
  for (const order of submitted) if (order.orderId === orderId) submitted.delete(order)
}

/**
 * The order that a run with this request must settle first. The same request object is the same wish, however late.
 * An equal one may be, for a while; later it is a new wish.
 */
export function recall(request: SwapQuoteRequest): SubmittedOrder | undefined {
  const orders = [...submitted].reverse()
  const own = orders.find((order) => order.request === request)
  if (own) return own.isHeard ? undefined : own
  return orders.find((order) => isFoundAfter(order.submittedAt) && hashKey([order.request]) === hashKey([request]))
}

export function noteOutcome(order: SubmittedOrder, run: Run): void {
  if (isSeenBy(run)) forget(order)
  else order.isHeard = true
}
