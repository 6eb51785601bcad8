import { useLocalSearchParams } from 'expo-router'
import { ChangePinScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useGoBack } from '@/navigation'

export default function ChangePinRoute() {
  const cardId = normalizeRouteParam(useLocalSearchParams().id) ?? ''
  const goBack = useGoBack()
  return <ChangePinScreen cardId={cardId} onBack={goBack} onChanged={goBack} />
}
