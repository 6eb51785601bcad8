/*
 * Sets the PIN of a newly ordered card; unlike the card's own PIN page, it ends at home either
 * way.
 */
import { SetCardPinScreen } from '@/features/cards/screens'
import { useLeaveFlow, useRouteParams } from '@/navigation'

export default function OpenCardSetPinRoute() {
  const { id: cardId = '' } = useRouteParams()
  const leaveFlow = useLeaveFlow()
  const goHome = () => void leaveFlow('/')
  return <SetCardPinScreen cardId={cardId} onCancel={goHome} onDone={goHome} />
}
