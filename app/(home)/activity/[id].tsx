/*
 * Opens the history at one transaction; the key builds the screen anew when the id changes.
 */
import { TransactionHistoryScreen } from '@/features/activity/screens'
import { useGoBack, useRouteParams } from '@/navigation'

export default function TransactionDetailsRoute() {
  const goBack = useGoBack()
  const { id } = useRouteParams()
  return id ? <TransactionHistoryScreen key={id} onBack={goBack} initialTransactionId={id} /> : null
}
