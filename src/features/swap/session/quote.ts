import { isSamePair, SWAP_QUOTE_REFRESH_MS, useFreshPrice, useSwapQuoteQuery, type SwapQuote, type SwapQuoteRequest, type TokenOption } from '@/api'
import { isPositive, parseAmount, toMoney } from '@/money'
import { useDebouncedValue } from '@/ui/hooks'

const QUOTE_DEBOUNCE_MS = 450

/** None where nothing could be exchanged. */
export function buildSwapQuoteDto(from: TokenOption, to: TokenOption, typed: string): SwapQuoteRequest | null {
  const amount = parseAmount(typed).decimalPlaces(from.decimals)
  if (from.token === to.token || !isPositive(amount)) return null
  return { fromToken: from.token, toToken: to.token, amount: toMoney(amount), purpose: 'exchange' }
}

export type SwapQuoteState = {
  data: SwapQuote | undefined
  /** When the last price came; 0 before any. */
  dataUpdatedAt: number
  error: Error | null
  /** `data` answers an earlier request, or is old: it is shown, not taken. */
  isPlaceholderData: boolean
}

const NO_PRICE: SwapQuoteState = { data: undefined, dataUpdatedAt: 0, error: null, isPlaceholderData: false }

/** Follows what is typed. All screens that ask for the same share one price, which the one in front refreshes. */
export function useSwapQuote(request: SwapQuoteRequest | null | undefined): SwapQuoteState {
  const wanted = JSON.stringify(request ?? null)
  const asked = useDebouncedValue(wanted, QUOTE_DEBOUNCE_MS)
  const askedFor = JSON.parse(asked) as SwapQuoteRequest | null
  const quote = useSwapQuoteQuery(askedFor, Boolean(request))
  const state = {
    ...useFreshPrice(asked, { ...quote, isPlaceholderData: quote.isPlaceholderData || wanted !== asked }, SWAP_QUOTE_REFRESH_MS),
    dataUpdatedAt: quote.dataUpdatedAt,
  }
  // Typing has not paused yet, and the price is still that of other assets.
  return !request || isSamePair(askedFor, request) ? state : NO_PRICE
}
