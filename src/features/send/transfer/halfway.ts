import { getSwapOrder, type SwapQuoteRequest } from '@/api'
import { TransferAlreadySubmittedError } from '@/failures'
import { isFoundAfter, isSeenBy, type ReadPasscode, type Run, type TransferOutcome } from '@/features/payments'
import { forgetExchange, type SwapRunResult } from '@/features/swap'
import { steadyNow } from '@/platform/steady-clock'
import { onSessionEnd } from '@/session'
import { refreshCard } from './refresh'
import { forget, type Own } from './submissions'
import { taskOf, type TransferTask } from './task'

type Way = 'onto the card' | 'off the card'

/** A card payment with an exchange in it, as far as it has come. */
export type Halfway = {
  way: Way
  request: SwapQuoteRequest
  /** When its last run ended. */
  ranAt: number
  own: Own
  /** What was taken off the card has arrived, and can be exchanged. */
  isInWallet?: boolean
  order?: SwapRunResult
  /** Shows a top-up on the card. */
  count?: (usd: string) => void
  running?: Promise<TransferOutcome>
  /** Its end, until somebody has heard it in time. */
  end?: TransferOutcome
}

/** How a run ends while the exchange is under way, or nobody can tell. */
export const PENDING = { 'onto the card': 'card_topup_swap_pending', 'off the card': 'card_withdraw_swap_pending' } as const

/** Beside the tasks, since people also leave and begin anew. */
let payments: Halfway[] = []

onSessionEnd('card payments', () => (payments = []))

const forgetPayment = (payment: Halfway) => void (payments = payments.filter((one) => one !== payment))

const isFound = ({ running, ranAt }: Halfway) => Boolean(running) || isFoundAfter(ranAt)

const isSame = (one: SwapQuoteRequest, other?: SwapQuoteRequest) => JSON.stringify(one) === JSON.stringify(other)

/** Whoever asks for the same carries on with it, and hears the end of a run that is still under way. */
export function halfwayTask(
  way: Way,
  request: SwapQuoteRequest,
  readPasscode: ReadPasscode,
  pay: (run: Run, payment: Halfway, passcode: string) => Promise<TransferOutcome>,
): TransferTask {
  /** What this task carries on with, however late. */
  let mine: Halfway | undefined

  function carryOn(): Halfway {
    // Whoever has stayed has heard it, and pays anew.
    if (mine?.end) forgetPayment(mine)
    const known = payments.find((one) => one === mine) ?? payments.find((one) => one.way === way && isSame(one.request, request) && isFound(one))
    if (known) return known
    const payment: Halfway = { way, request, ranAt: 0, own: {} }
    payments.push(payment)
    return payment
  }

  async function finish(run: Run, payment: Halfway, passcode: string): Promise<TransferOutcome> {
    if (payment.end) return payment.end
    await settleOthers(run, way, request)
    const outcome = await pay(run, payment, passcode)
    run.step(() => endAll(way))
    forget(payment.own)
    payments.push(Object.assign(payment, { end: outcome }))
    return outcome
  }

  return (isWatched) => {
    const startedAt = steadyNow()
    const payment = (mine = carryOn())
    payment.running ??= taskOf(readPasscode, (run, _, passcode) => finish(run, payment, passcode))(isWatched).finally(() => Object.assign(payment, { running: undefined, ranAt: Date.now() }))
    return payment.running.then((outcome) => {
      if (isSeenBy({ startedAt, isWatched })) forgetPayment(payment)
      return outcome
    })
  }
}

/** A card payment without an exchange. */
export const cardTask = (way: Way, readPasscode: ReadPasscode | undefined, pay: (run: Run, own: Own, passcode: string) => Promise<TransferOutcome>): TransferTask =>
  taskOf(readPasscode, async (run, own, passcode) => {
    await settleOthers(run, way)
    const outcome = await pay(run, own, passcode)
    run.step(() => endAll(way))
    return outcome
  })

/** Another wish may be meant in place of one whose exchange is under way. What lies in the wallet gives way to it. */
async function settleOthers(run: Run, way: Way, request?: SwapQuoteRequest): Promise<void> {
  for (const other of payments) {
    if (other.way !== way || isSame(other.request, request) || !isFound(other)) continue
    if (other.running && other.own.kept) throw new Error(PENDING[way])
    if (other.order?.outcome !== 'pending') continue
    const order = await settledOrder(run, other)
    if (!order || (way === 'onto the card' && order.recipient === null)) continue
    other.count?.(order.toAmount ?? order.toAmountMin)
    refreshCard()
    forget(other.own)
    forgetPayment(other)
    throw new TransferAlreadySubmittedError()
  }
}

/** Somebody who has got there another way does not go on with what had stopped. */
function endAll(way: Way): void {
  payments = payments.filter((one) => one.way !== way || one.order?.outcome === 'pending')
}

/** Exchanges once: only an order that came to nothing is replaced. */
export async function exchangeOnce(run: Run, payment: Halfway, exchange: () => Promise<SwapRunResult>): Promise<SwapRunResult> {
  const order = (await settledOrder(run, payment)) ?? (payment.order = { ...(await run.step(exchange)) })
  forgetExchange(order)
  if (order.outcome === 'pending') throw new Error(PENDING[payment.way])
  return order
}

async function settledOrder(run: Run, payment: Halfway): Promise<SwapRunResult | undefined> {
  const { order, way } = payment
  if (order?.outcome !== 'pending') return order
  const { status, toAmount } = await run.step(() => getSwapOrder(order.orderId)).catch((cause: unknown) => {
    throw new Error(PENDING[way], { cause })
  })
  if (status === 'completed') Object.assign(order, { outcome: 'completed', toAmount })
  else if (status === 'failed' || status === 'expired') payment.order = undefined
  else throw new Error(PENDING[way])
  return payment.order
}
