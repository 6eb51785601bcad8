import { hashKey } from '@tanstack/react-query'
import type { SwapPrepared, SwapQuoteRequest } from '@/api'
import type { Run } from '@/features/payments'
import { onSessionEnd } from '@/session'

/** An order that has been submitted, as far as anybody knows. */
export type SubmittedOrder = Pick<SwapPrepared, 'orderId' | 'toAmountMin' | 'recipient'> & {
  request: SwapQuoteRequest
  signedTransaction: string
  submittedAt: number
  /** Whoever ran this request has heard how it ended. */
  isHeard?: boolean
}

const FOUND_FOR_MS = 300_000
/** Then people may have left the screen, and confirm the same again. */
const SEEN_WITHIN_MS = 90_000

/** In memory alone: after a restart nothing is sent by itself, and the activity list tells what went out. */
const submitted = new Set<SubmittedOrder>()

onSessionEnd('submitted exchanges', () => submitted.clear())

/** Right before it is sent. */
export function remember(order: SubmittedOrder): void {
  order.submittedAt = Date.now()
  submitted.add(order)
}

export const forget = (order: SubmittedOrder): void => void submitted.delete(order)

/**
 * The order that a run with this request must settle first. The same request object is the same wish, however late.
 * An equal one may be, for a while; later it is a new wish.
 */
export function recall(request: SwapQuoteRequest): SubmittedOrder | undefined {
  const orders = [...submitted].reverse()
  const own = orders.find((order) => order.request === request)
  if (own) return own.isHeard ? undefined : own
  const isRecent = ({ submittedAt }: SubmittedOrder) => Date.now() - submittedAt < FOUND_FOR_MS
  return orders.find((order) => isRecent(order) && hashKey([order.request]) === hashKey([request]))
}

export function noteOutcome(order: SubmittedOrder, { startedAt }: Run): void {
  if (Date.now() - startedAt < SEEN_WITHIN_MS) forget(order)
  else order.isHeard = true
}
