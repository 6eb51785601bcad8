/*
 * Orders a card by being opened and shows it through CardArrival until the person may leave. A
 * failure is told first; then missing agreements or an identity check lead onward, and anything
 * else ends the screen without a card.
 */
import { useBackRules } from '@/navigation'
import { CardArrival } from './CardArrival'
import { useCardIssuing } from './use-card-issuing'
import { useIssueFailure } from './use-issue-failure'

type CardIssuingScreenProps = {
  /** With the new card, if there is one by then. */
  onDone: (cardId?: string) => void
  onKycRequired: (kind: 'kyc' | 'agreements') => void
}

export function CardIssuingScreen({ onDone, onKycRequired }: CardIssuingScreenProps) {
  const { phase, card, cardId, error, backBlocked } = useCardIssuing()
  useIssueFailure(error, (kind) => (kind === 'kyc' || kind === 'agreements' ? onKycRequired(kind) : onDone()))
  useBackRules(() => {
    if (cardId && !backBlocked) onDone(cardId)
    return backBlocked || cardId !== undefined
  }, false)
  // Without an answer in time, closing is allowed while `cardId` is still undefined.
  return <CardArrival card={card} isReady={phase === 'ready'} onClose={backBlocked ? undefined : () => onDone(cardId)} />
}
