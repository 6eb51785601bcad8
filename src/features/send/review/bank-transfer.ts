import type { WithdrawQuote } from '@/api'
import { fxFeePercentSuffix, offRampFees } from '@/features/movements/fees'
import { formatMoneyAmount, parseAmount, toMoney } from '@/money'

/** What a payout costs and brings. Without a price only what is sent is known. */
export type BankTransferReview = {
  sendAmount: string
  /** Of `sendAmount` and both fees. */
  currency: string
  purpose: string
  feeAmount?: string
  fxFeeAmount?: string
  /** In basis points. */
  fxMarkupBps?: number
  receiverAmount?: string
  receiverCurrency?: string
  /** Shown as it is. */
  estimatedArrival?: string
}

/** The same in every language. */
const DEFAULT_BANK_TRANSFER_PURPOSE = 'Deposit from Ulvera'

export function buildBankTransferReview(amount: string, currency: string, purpose: string | undefined, quote: WithdrawQuote | undefined): BankTransferReview {
  const sent = { sendAmount: toMoney(parseAmount(amount)), currency, purpose: purpose?.trim() || DEFAULT_BANK_TRANSFER_PURPOSE }
  if (!quote?.available || !quote.payoutAmount) return sent
  const { fixed, fx } = offRampFees(quote.amount, quote, quote.fxMarkupBps)
  return {
    ...sent,
    feeAmount: fixed ? toMoney(fixed) : '0',
    ...(fx && { fxFeeAmount: toMoney(fx.amount), fxMarkupBps: fx.bps }),
    receiverAmount: toMoney(parseAmount(quote.payoutAmount)),
    receiverCurrency: quote.payoutCurrency,
    estimatedArrival: quote.speed,
  }
}

const inMoney = (amount: string | undefined, currency: string | undefined) => (amount && currency ? formatMoneyAmount(amount, currency) : undefined)

/** The figures as every step shows them. */
export function formatBankTransfer({ sendAmount, currency, feeAmount, fxFeeAmount, fxMarkupBps, receiverAmount, receiverCurrency }: BankTransferReview) {
  const fxFee = inMoney(fxFeeAmount, currency)
  return {
    youSend: formatMoneyAmount(sendAmount, currency),
    fees: inMoney(feeAmount, currency),
    fxFee: fxFee && fxFee + fxFeePercentSuffix(fxMarkupBps),
    receiverGets: inMoney(receiverAmount, receiverCurrency),
  }
}
