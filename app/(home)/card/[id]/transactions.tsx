import { useLocalSearchParams } from 'expo-router'
import { CardTransactionsScreen } from '@/features/cards/screens'
import { normalizeRouteParam, useGoBack } from '@/navigation'

export default function CardTransactionsRoute() {
  const cardId = normalizeRouteParam(useLocalSearchParams().id)
  const goBack = useGoBack()
  return cardId ? <CardTransactionsScreen cardId={cardId} onBack={goBack} /> : null
}
