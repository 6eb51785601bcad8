import { getSwapQuote, isSwapRateLimited, noteCardWithdrawal, prepareCollateralWithdrawal, readSwapError, submitCollateralWithdrawal, type SwapQuoteRequest } from '@/api'
import {
  carryOut,
  dollarsOf,
  settleEarlier,
  signatureOf,
  stopForPassed,
  type ConfirmUserPaysGas,
  type Payment,
  type ReadPasscode,
  type Run,
  type Submission,
} from '@/features/payments'
import { prepareOrder } from '@/features/swap'
import { CodedError } from '@/platform/coded-error'
import { lostAfter, REQUEST_LOST_AFTER_MS } from '@/platform/http'
import { steadyNow } from '@/platform/steady-clock'
import { signPreparedTransaction } from '@/wallet'
import { toAmountCents, WITHDRAW_USER_GAS_SOL } from '../requests'
import { isSpendingPowerError } from './card-failures'
import { taskOf, type TransferTask } from './task'

const WINDOW_MS = 60_000
const QUOTE_EVERY_MS = 3000

export type CardWithdrawal = {
  /** In US dollars. */
  amount: string
  token: string
  shown: Payment['shown']
  /** What the money becomes once it is in the wallet. */
  swap?: SwapQuoteRequest
  readPasscode?: ReadPasscode
  confirmUserPaysGas?: ConfirmUserPaysGas
}

export const cardWithdrawalTask = (withdrawal: CardWithdrawal): TransferTask =>
  taskOf(withdrawal.readPasscode, async (run, passcode) => {
    const { token, shown, swap, confirmUserPaysGas } = withdrawal
    const amountCents = toAmountCents(withdrawal.amount)
    const payment: Payment = { kind: 'withdrawal', token, amount: String(amountCents), payee: [swap?.toToken ?? token], shown }
    // An earlier one may have brought other dollars than this page has worked out.
    const dollars = dollarsOf((await settleEarlier(run, payment)) ?? payment)
    const { status } = await carryOut(run, 0, () => prepare(run, withdrawal, amountCents, passcode))
    if (!swap) return status
    // Until it has arrived, the exchange would sell other dollars.
    if (status === 'pending') throw new CodedError('card_withdraw_swap_pending')
    const exchange = await carryOut(run, 1, async () => {
      const request = { ...swap, amount: dollars }
      await untilQuoted(run, request)
      return prepareOrder(run, request, async () => passcode, undefined, confirmUserPaysGas)
    }).catch((cause) => {
      throw new CodedError('card_withdraw_incomplete', { cause })
    })
    if (exchange.status === 'pending') throw new CodedError('card_withdraw_swap_pending')
    return 'completed'
  })

async function prepare(run: Run, { token, swap, confirmUserPaysGas }: CardWithdrawal, amountCents: number, passcode: string): Promise<Submission> {
  const prepared = await run
    .step(() => prepareCollateralWithdrawal({ token, amountCents }))
    .catch((error) => {
      if (isSpendingPowerError(error)) stopForPassed(run)
      throw error
    })
  if (!prepared.sponsored && !(await run.step(() => confirmUserPaysGas?.(WITHDRAW_USER_GAS_SOL)))) throw new CodedError('card_withdraw_user_pays_gas_declined')
  const signedTransaction = await run.step(() => lostAfter(REQUEST_LOST_AFTER_MS, signPreparedTransaction(prepared.transaction, passcode)))
  let isFirst = true
  return {
    trace: { by: 'withdrawal', id: await signatureOf(signedTransaction), lastValidBlockHeight: prepared.lastValidBlockHeight },
    hasNext: swap !== undefined,
    send: async () => {
      const isNews = isFirst
      isFirst = false
      await submitCollateralWithdrawal({ signedTransaction })
      // By the time of a copy, the balance has been read without it.
      if (isNews) noteCardWithdrawal(amountCents)
      return {}
    },
  }
}

/** The exchange learns of the new dollars a little later. If it never does, it says so itself. */
async function untilQuoted(run: Run, request: SwapQuoteRequest): Promise<void> {
  const start = steadyNow()
  while (steadyNow() - start < WINDOW_MS) {
    const refusal = await run
      .step(() => getSwapQuote(request))
      .then(
        () => null,
        (error: unknown) => ({ error }),
      )
    if (!refusal || !comesTooEarly(refusal.error)) return
    await new Promise((resolve) => setTimeout(resolve, QUOTE_EVERY_MS))
  }
}

function comesTooEarly(error: unknown): boolean {
  const refusal = readSwapError(error)
  return !refusal || refusal.reason === 'insufficient_balance' || isSwapRateLimited(error)
}
