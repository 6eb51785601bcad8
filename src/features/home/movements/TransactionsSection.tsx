import { View } from 'react-native'
import { MissingMovementsLine } from '@/features/activity'
import { LatestTransactions } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { TouchShield } from '@/ui'
import type { LatestMovements } from './use-movements'

type TransactionsSectionProps = {
  movements: LatestMovements
  onSeeAll?: () => void
  onTransactionPress: (id: string) => void
}

export function TransactionsSection({ movements, ...actions }: TransactionsSectionProps) {
  const { t } = useTranslation()
  const { rows, missing } = movements.is === 'loading' ? {} : movements
  return (
    <View>
      <LatestTransactions
        title={t('home.transactionsTitle')}
        emptyText={t('home.transactionsEmpty')}
        rows={rows}
        missing={missing && <MissingMovementsLine missing={missing} />}
        {...actions}
      />
      <TouchShield since={missing ? null : 'complete'} />
    </View>
  )
}
