/*
 * Sets a card's PIN from its own page; cancelling and finishing both leave the flow for that
 * card's page.
 */
import { SetCardPinScreen } from '@/features/cards/screens'
import { useLeaveFlow, useRouteParams } from '@/navigation'

export default function CardSetPinRoute() {
  const { id: cardId = '' } = useRouteParams()
  const leaveFlow = useLeaveFlow()
  const goToCard = () => void leaveFlow(`/card/${cardId}`)
  return <SetCardPinScreen cardId={cardId} onCancel={goToCard} onDone={goToCard} />
}
