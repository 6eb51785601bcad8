import { useLocalSearchParams } from 'expo-router'
import { SetCardPinScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useLeaveFlow } from '@/navigation'

export default function OpenCardSetPinRoute() {
  const cardId = normalizeRouteParam(useLocalSearchParams().id) ?? ''
  const leaveFlow = useLeaveFlow()
  const goHome = () => void leaveFlow('/')
  return <SetCardPinScreen cardId={cardId} onCancel={goHome} onDone={goHome} />
}
