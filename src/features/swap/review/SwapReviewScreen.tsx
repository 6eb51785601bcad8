import type { ReadPasscode } from '@/features/payments'
import { useBackRules } from '@/navigation'
import { useGasConsent } from '../network-fee'
import { useSwapQuote, type SwapEnd, type SwapQuoteSnapshot } from '../session'
import { keepsPrice, wayBackFrom } from './review-phase'
import { ReviewPage } from './ReviewPage'
import { useExchangeRun } from './use-exchange-run'

type SwapReviewScreenProps = {
  quote: SwapQuoteSnapshot
  resolvePasscode: ReadPasscode
  onBack: () => void
  onSuccess: (end: SwapEnd) => void
  /** Leaves the whole exchange while it goes on. */
  onAbandon: () => void
}

export function SwapReviewScreen({ quote, resolvePasscode, onBack, onSuccess, onAbandon }: SwapReviewScreenProps) {
  // The price in `quote` may still answer what was typed a moment earlier. The cache has it, if it is the right one.
  const { data: result, dataUpdatedAt, error, isPlaceholderData } = useSwapQuote(quote.request)
  const consent = useGasConsent()
  const { phase, confirm, confirmed } = useExchangeRun(resolvePasscode, consent, onSuccess)

  const kept = keepsPrice(phase) ? confirmed : undefined
  const exchange = kept ?? { ...quote, result }

  const wayBack = wayBackFrom(phase)
  useBackRules(() => {
    if (wayBack === 'home') onAbandon()
    return wayBack !== 'amount'
  }, wayBack !== 'none')

  return (
    <>
      <ReviewPage
        exchange={exchange}
        isOld={!kept && isPlaceholderData}
        pricedAt={dataUpdatedAt}
        priceError={error}
        phase={phase}
        acceptedSol={consent.acceptedSol}
        onBack={{ amount: onBack, home: onAbandon, none: undefined }[wayBack]}
        onConfirm={() => void (exchange.result && confirm({ ...quote, result: exchange.result }))}
      />
      {consent.modal}
    </>
  )
}
