import { useRouter } from 'expo-router'
import { TransactionHistoryScreen } from '@/features/analytics'

export default function ActivityRoute() {
  const router = useRouter()
  return <TransactionHistoryScreen onBack={router.back} />
}
