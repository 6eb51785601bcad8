import { isSwapRateLimited, readSwapError, stablecoinFiat, type SwapQuote, type SwapQuoteRequest } from '@/api'
import type { ConfirmedPrice } from '@/features/payments'
import { resolvePriceErrorMessage, swapMissingSol } from '@/features/swap'
import type { TranslateFn } from '@/i18n'
import { div, formatMoneyAmount, formatTokenAmount, isPositive, toMoney, type MoneyInput } from '@/money'
import type { PaymentDetail } from './payment-details'

export type SendSwapQuoteState = {
  /** What is exchanged. It goes with the draft. */
  dto?: SwapQuoteRequest
  /** The exchange may go ahead. */
  ready: boolean
  loading: boolean
  /** Nobody can tell the price yet, and the host goes on without. */
  unpriced: boolean
  /** For the network's fee. */
  missingSolAmount?: string
  errorMessage?: string
  receiverGets?: string
  promised?: ConfirmedPrice
  feeRows?: PaymentDetail[]
  feeSubtitle?: string
}

type Asked = {
  request: SwapQuoteRequest | undefined
  answer: { data: SwapQuote | undefined; error: Error | null; isPlaceholderData: boolean }
  /** Whether to go on while the price is only missing because the money is still on its way, or too many ask. */
  allowsUnpriced?: boolean
  /** In US dollars: what one of the received tokens is worth. */
  fallbackRate?: string
}

export const formatExchanged = (amount: MoneyInput, token: string) => {
  const fiat = stablecoinFiat(token)
  return fiat ? formatMoneyAmount(amount, fiat.code) : formatTokenAmount(amount, token)
}

const isOnlyUnpriced = (error: unknown) => readSwapError(error)?.reason === 'insufficient_balance' || isSwapRateLimited(error)

/** What a send shows of the exchange that belongs to it, and whether it may go on. */
export function exchangePrice({ request, answer, allowsUnpriced = false, fallbackRate }: Asked, t: TranslateFn): SendSwapQuoteState {
  if (!request) return { ready: false, loading: false, unpriced: false }
  const { data, isPlaceholderData } = answer
  // Beside a price, a failed refresh is no news.
  const error = data ? null : answer.error
  const { fromToken, toToken, amount } = request
  const shown = (token: string) => stablecoinFiat(token)?.code ?? token

  const unpriced = allowsUnpriced && isOnlyUnpriced(error)
  const missingSolAmount = (data && swapMissingSol(data)) ?? undefined
  const errorMessage = error && !unpriced ? resolvePriceErrorMessage(error, t) : undefined
  const ready = unpriced || (data !== undefined && !isPlaceholderData && !missingSolAmount)
  const estimate = unpriced && isPositive(fallbackRate) ? { toAmountMin: toMoney(div(amount, fallbackRate)), isEstimate: true } : undefined
  const promised = data ? { toAmountMin: data.toAmountMin } : estimate
  const toCard = toToken === 'USDC'

  return {
    dto: request,
    ready,
    loading: !ready && !errorMessage && !missingSolAmount,
    unpriced,
    missingSolAmount,
    errorMessage,
    receiverGets: promised && (estimate === promised ? '≈ ' : '') + formatExchanged(promised.toAmountMin, toToken),
    promised,
    feeRows: data && [
      { label: t('send.paymentDetails.youSend'), value: formatExchanged(data.fromAmount, fromToken) },
      { label: t(toCard ? 'send.paymentDetails.recipientReceives' : 'send.paymentDetails.youReceive'), value: formatExchanged(data.toAmountMin, toToken) },
      { label: t('send.paymentDetails.exchangeFee'), value: formatExchanged(data.fees.totalToken, fromToken) },
    ],
    feeSubtitle: toCard ? t('send.paymentDetails.swapSubtitle', { symbol: shown(fromToken) }) : t('send.paymentDetails.withdrawSwapSubtitle', { symbol: shown(toToken) }),
  }
}
