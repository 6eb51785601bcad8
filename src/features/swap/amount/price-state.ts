import type { SwapQuoteRequest } from '@/api'
import { buildSwapQuoteDto, isSwapAmountWithinBalance, swapMissingSol, type SwapQuoteState } from '../session'
import type { Pair } from './use-pair'

const NOT_YET_TRADED = 'SILVER'

export const isSilverPair = ({ from, to }: Pair): boolean => [from.symbol, to.symbol].includes(NOT_YET_TRADED)

/** What to ask a price for; none while nothing could be exchanged. */
export function wantedPrice(pair: Pair, amount: string): SwapQuoteRequest | null {
  if (isSilverPair(pair) || !isSwapAmountWithinBalance(amount, pair.from)) return null
  return buildSwapQuoteDto(pair.from, pair.to, amount)
}

/** Whether people may go on with a price, have to wait for it, or can do neither. */
export function priceState(request: SwapQuoteRequest | null, { data, isPlaceholderData, error }: SwapQuoteState): 'ready' | 'waiting' | 'none' {
  if (!request || (data && swapMissingSol(data))) return 'none'
  if (data && !isPlaceholderData) return 'ready'
  return error ? 'none' : 'waiting'
}
