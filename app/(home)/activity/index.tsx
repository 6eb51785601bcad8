import { TransactionHistoryScreen } from '@/features/analytics'
import { useGoBack } from '@/navigation'

export default function ActivityRoute() {
  return <TransactionHistoryScreen onBack={useGoBack()} />
}
