import { PORTFOLIO_QUERY_KEY, prepareSwap, resolveTokenOptions, submitSwap, TRANSACTION_HISTORY_QUERY_KEY, type SwapQuoteRequest } from '@/api'
import { readAgain } from '@/api/query-client'
import {
  beginRun,
  carryOut,
  payOnce,
  settleEarlier,
  type ConfirmUserPaysGas,
  type Order,
  type Page,
  type Payment,
  type ReadPasscode,
  type Run,
  type Submission,
  type TransferOutcome,
} from '@/features/payments'
import { CodedError } from '@/platform/coded-error'
import { logLine } from '@/platform/log'
import { openWalletFor, signPreparedWith } from '@/wallet'
import { formatSwapAmount } from '../session'
import { failIfWorse } from './confirmed-price'

export type SwapStage = 'preparing' | 'signing' | 'submitting' | 'confirming'

export type SwapRunResult = {
  outcome: TransferOutcome
  orderId: string
  /** The least that the order delivers. */
  toAmountMin: string
  /** What it has delivered, once that is known. */
  toAmount?: string
  /** Where to; null: it stays in the wallet. */
  recipient: string | null
}

type ReportStage = (stage: SwapStage) => void

/**
 * Exchanges once, however often it is run with the same request, and whatever gets lost: an order that was submitted
 * before is settled before another one is prepared. Only the submit moves money.
 */
export async function runSwap(
  request: SwapQuoteRequest,
  readPasscode: ReadPasscode,
  onStage: ReportStage = () => {},
  confirmUserPaysGas?: ConfirmUserPaysGas,
  page?: Page,
): Promise<SwapRunResult> {
  const run = beginRun(request, page)
  const report: ReportStage = (stage) => {
    if (stage === 'confirming') run.step(() => void readAgain(TRANSACTION_HISTORY_QUERY_KEY))
    onStage(stage)
  }
  report('preparing')
  const { fromToken: token, toToken, amount } = request
  const {
    trace,
    status: outcome,
    toAmount,
  } = await payOnce(run, async () => {
    await settleEarlier(run, { kind: 'exchange', token, amount, payee: [toToken], shown: shownOf(request) }, report)
    return carryOut(run, 0, () => prepareOrder(run, request, readPasscode, report, confirmUserPaysGas), report)
  })
  run.step(() => void readAgain(PORTFOLIO_QUERY_KEY, TRANSACTION_HISTORY_QUERY_KEY))
  const { id: orderId, toAmountMin, recipient } = trace as Order
  return { outcome, toAmount, orderId, toAmountMin, recipient }
}

/** As the review shows it. */
function shownOf({ fromToken, toToken, amount }: SwapQuoteRequest): Payment['shown'] {
  const options = resolveTokenOptions()
  const of = (token: string) => options.find((option) => option.token === token)
  const from = of(fromToken)
  return { amount: from ? formatSwapAmount(amount, from, true) : `${amount} ${fromToken}`, name: of(toToken)?.symbol ?? toToken }
}

/** An exchange, signed and ready to go out. */
export async function prepareOrder(
  run: Run,
  request: SwapQuoteRequest,
  readPasscode: ReadPasscode,
  onStage: ReportStage = () => {},
  confirmUserPaysGas?: ConfirmUserPaysGas,
): Promise<Submission<Order>> {
  const passcode = await run.step(readPasscode)
  if (!passcode) throw new CodedError('swap_passcode_missing')
  const wallet = await run.step(() => openWalletFor('swap', passcode))
  const prepared = await run.step(() => prepareSwap(request))
  const { orderId, providerKey: provider, expiresAt, transaction, signing, network, recipient = null, toAmountMin } = prepared
  logLine('[swap] prepared', { orderId, provider, expiresAt, ...signing, sponsored: network.sponsored, recipient })
  failIfWorse(toAmountMin, run.page.confirmed)

  const isFeeSettled = network.sponsored || (await run.step(() => confirmUserPaysGas?.(network.requiredSol)))
  if (!isFeeSettled) throw new CodedError('swap_user_pays_gas_declined')
  const signedTransaction = await run.step(() => signPreparedWith(wallet, 'swap', transaction, () => onStage('signing')))
  return {
    trace: { by: 'order', id: orderId, toAmountMin, recipient },
    send: async () => {
      const { signature } = await submitSwap({ orderId, signedTransaction })
      logLine('[swap] submitted', { orderId, signature })
      return {}
    },
  }
}
