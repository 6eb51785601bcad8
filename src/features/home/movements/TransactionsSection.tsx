import { ListSection, TransactionRow, TransactionRowSkeleton } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { TransactionsEmptyIcon } from '@/icons'
import { EmptyState } from '@/ui'
import type { LatestMovements } from './use-movements'

type TransactionsSectionProps = {
  movements: LatestMovements
  onSeeAll?: () => void
  onTransactionPress: (id: string) => void
}

const PLACEHOLDERS = [1, 2, 3]

export function TransactionsSection({ movements, onSeeAll, onTransactionPress }: TransactionsSectionProps) {
  const { t } = useTranslation()
  const title = t('home.transactionsTitle')
  if (movements.is === 'loading') {
    return <ListSection title={title} data={PLACEHOLDERS} keyExtractor={String} renderItem={() => <TransactionRowSkeleton />} />
  }
  return (
    <ListSection
      title={title}
      data={movements.rows}
      keyExtractor={({ id }) => id}
      renderItem={(row) => <TransactionRow transaction={row} onPress={() => onTransactionPress(row.id)} />}
      onSeeAll={onSeeAll}
      emptyState={
        <EmptyState icon={<TransactionsEmptyIcon size={40} />} title={title} description={t('home.transactionsEmpty')} descriptionGap={0} />
      }
    />
  )
}
