/*
 * Shows the whole transaction history, with no transaction chosen beforehand.
 */
import { TransactionHistoryScreen } from '@/features/activity/screens'
import { useGoBack } from '@/navigation'

export default function ActivityRoute() {
  return <TransactionHistoryScreen onBack={useGoBack()} />
}
