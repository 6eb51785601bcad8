/*
 * Lists the transactions of the card in the address, or renders nothing without an id.
 */
import { CardTransactionsScreen } from '@/features/cards/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function CardTransactionsRoute() {
  const { id: cardId } = useRouteParams()
  const goBack = useGoBack()
  return cardId ? <CardTransactionsScreen cardId={cardId} onBack={goBack} /> : null
}
