import { useTranslation } from '@/i18n'
import { clampAmountDecimals, isPositive, parseAmount } from '@/money'
import { resolvePriceErrorMessage } from '../run'
import {
  formatSwapFeeLabel,
  formatSwapRateLabel,
  isSwapAmountWithinBalance,
  swapAmountDecimals,
  swapMissingSol,
  useSwapQuote,
  useSwapSessionStore,
  type SwapQuoteSnapshot,
} from '../session'
import { priceState, wantedPrice } from './price-state'
import type { Pair } from './use-pair'

/** What the typed amount brings at this moment. */
export function useOffer(pair: Pair) {
  const { t } = useTranslation()
  const amount = useSwapSessionStore(({ giveAmount }) => giveAmount)
  const request = wantedPrice(pair, amount)
  const quote = useSwapQuote(request)
  const { data: result, error } = quote
  const offer: SwapQuoteSnapshot | null = request && result ? { ...pair, request, result } : null
  const missingSol = offer && swapMissingSol(offer.result)
  const { setGiveAmount, setQuoteSnapshot } = useSwapSessionStore.getState()

  return {
    amount,
    setAmount: setGiveAmount,
    giveAll: () => setGiveAmount(clampAmountDecimals(pair.from.balance, swapAmountDecimals(pair.from))),
    isTooMuch: isPositive(parseAmount(amount)) && !isSwapAmountWithinBalance(amount, pair.from),
    received: offer?.result.toAmountMin ?? '',
    rate: offer ? formatSwapRateLabel(offer) : '',
    fee: offer ? formatSwapFeeLabel(offer.result.fees.totalToken, pair.from.symbol) : undefined,
    problem: missingSol ? t('swap.insufficientSol', { amount: missingSol }) : request && !result && error ? resolvePriceErrorMessage(error, t) : undefined,
    state: priceState(request, quote),
    accept: () => setQuoteSnapshot(offer),
  }
}
