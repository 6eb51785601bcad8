import type { SwapQuoteRequest, TokenOption } from '@/api'
import type { CardRecipient } from '@/features/recipients'
import { useSwapQuote } from '@/features/swap'
import { useTranslation } from '@/i18n'
import { buildCardSwapQuoteDto } from '../requests'
import { isCardFundable, type AmountEntryMode } from '../session'
import { exchangePrice, type SendSwapQuoteState } from './exchange-price'

/** Follows the exchange that belongs to a send. `fallbackRate` is what one received token is worth in US dollars. */
export function useSendSwapQuote(request: SwapQuoteRequest | undefined, allowsUnpriced = false, fallbackRate?: string): SendSwapQuoteState {
  const { t } = useTranslation()
  return exchangePrice({ request, answer: useSwapQuote(request), allowsUnpriced, fallbackRate }, t)
}

type CardFunding = { recipient?: CardRecipient; currency?: TokenOption; amount: string; entryMode: AmountEntryMode }

/** A currency that the card does not take is exchanged on its way. */
export function useCardFundingQuote({ recipient, currency, amount, entryMode }: CardFunding): SendSwapQuoteState & { needsSwap: boolean } {
  const exchanged = recipient?.depositAddress && currency && !isCardFundable(currency, recipient.fundableTokens) ? currency : undefined
  const quote = useSendSwapQuote(exchanged && buildCardSwapQuoteDto(exchanged, amount, entryMode))
  return { needsSwap: exchanged !== undefined, ...quote }
}
