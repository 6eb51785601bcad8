import { useTranslation } from '@/i18n'
import type { SendPrice, WantedPrice } from './send-price'
import { useCardFundingQuote } from './use-send-swap-quote'

export function useCardPrice({ recipient, ...wanted }: WantedPrice): SendPrice {
  const { t } = useTranslation()
  const card = recipient.kind === 'card' ? recipient : undefined
  const quote = useCardFundingQuote({ recipient: card, ...wanted })
  const { needsSwap, dto, ready, loading, receiverGets, missingSolAmount, errorMessage, feeRows, feeSubtitle } = quote
  const isForeign = card !== undefined && !card.depositAddress
  return {
    receiverGets,
    isLoading: loading,
    isUnavailable: needsSwap && !loading && !receiverGets,
    isRefused: false,
    isBlocked: isForeign || (needsSwap && !ready),
    problem: isForeign ? t('send.card.notFundable') : missingSolAmount ? t('swap.insufficientSol', { amount: missingSolAmount }) : errorMessage,
    details: feeRows && feeSubtitle ? { subtitle: feeSubtitle, rows: feeRows } : undefined,
    swap: dto,
  }
}
