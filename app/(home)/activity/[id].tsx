import { useLocalSearchParams } from 'expo-router'
import { TransactionHistoryScreen } from '@/features/activity/screens'
import { normalizeRouteParam, useGoBack } from '@/navigation'

export default function TransactionDetailsRoute() {
  const goBack = useGoBack()
  const id = normalizeRouteParam(useLocalSearchParams<{ id: string }>().id)
  return id ? <TransactionHistoryScreen key={id} onBack={goBack} initialTransactionId={id} /> : null
}
