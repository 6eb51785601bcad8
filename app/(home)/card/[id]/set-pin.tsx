import { useLocalSearchParams } from 'expo-router'
import { SetCardPinScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useLeaveFlow } from '@/navigation'

export default function CardSetPinRoute() {
  const cardId = normalizeRouteParam(useLocalSearchParams().id) ?? ''
  const leaveFlow = useLeaveFlow()
  const goToCard = () => void leaveFlow(`/card/${cardId}`)
  return <SetCardPinScreen cardId={cardId} onCancel={goToCard} onDone={goToCard} />
}
