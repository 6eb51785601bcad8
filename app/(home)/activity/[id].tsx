import { useLocalSearchParams, useRouter } from 'expo-router'
import { TransactionHistoryScreen } from '@/features/analytics'
import { normalizeRouteParam } from '@/navigation'

export default function TransactionDetailsRoute() {
  const router = useRouter()
  const id = normalizeRouteParam(useLocalSearchParams<{ id: string }>().id)
  return id ? <TransactionHistoryScreen key={id} onBack={router.back} initialTransactionId={id} /> : null
}
