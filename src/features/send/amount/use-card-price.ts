import { useTranslation } from '@/i18n'
import { priceOfExchange, type SendPrice, type WantedPrice } from './send-price'
import { useCardFundingQuote } from './use-send-swap-quote'

export function useCardPrice({ recipient, ...wanted }: WantedPrice): SendPrice {
  const { t } = useTranslation()
  const card = recipient.kind === 'card' ? recipient : undefined
  const { needsSwap, ...quote } = useCardFundingQuote({ recipient: card, ...wanted })
  const price = priceOfExchange(quote, needsSwap, t)
  return card && !card.depositAddress ? { ...price, isBlocked: true, problem: t('send.card.notFundable') } : price
}
