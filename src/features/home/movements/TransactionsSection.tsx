/*
 * Hands the latest movements to the shared list under home's own title and empty text.
 */
import { LatestTransactions } from '@/features/movements'
import { useTranslation } from '@/i18n'
import type { LatestMovements } from './use-movements'

type TransactionsSectionProps = {
  movements: LatestMovements
  onSeeAll?: () => void
  onTransactionPress: (id: string) => void
}

export function TransactionsSection({ movements, ...actions }: TransactionsSectionProps) {
  const { t } = useTranslation()
  // While loading, both stay undefined, which is different from an empty list of rows.
  const { rows, missing } = movements.is === 'loading' ? {} : movements
  return <LatestTransactions title={t('home.transactionsTitle')} emptyText={t('home.transactionsEmpty')} rows={rows} missing={missing} {...actions} />
}
