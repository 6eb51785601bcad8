/*
 * Draws the movements as a list grouped by day, with a filter by asset and a sheet for the opened
 * one. The hook supplies all movements, and the chosen assets narrow both the rows and the note on
 * what is missing. Pressing a row hands its id back to the hook, which then gives the records that
 * the sheet shows.
 */
import { useCallback, useDeferredValue, useMemo, useState } from 'react'
import { View } from 'react-native'
import { useRefreshBalances } from '@/api'
import { AnalyticsAssetFilter, getDefaultAnalyticsAssetIds, useAnalyticsAssets } from '@/features/analytics'
import { GroupedTransactionsSkeleton, groupTransactionsByDay, MissingMovementsLine, useTransactionsList, type TransactionRowModel } from '@/features/movements'
import { useTranslation } from '@/i18n'
import { TransactionsEmptyIcon } from '@/icons'
import { EmptyState } from '@/ui'
import { AppScreenShell, Footnote } from '@/ui/layout'
import { MovementDetails } from './MovementDetails'
import { missingOfAssets, movementsOfAssets } from './movements-of-assets'
import { useAllMovements } from './use-all-movements'

type TransactionHistoryScreenProps = {
  onBack: () => void
  /** Its details open as soon as it is known. */
  initialTransactionId?: string
}

/** All movements of the person's money, day by day. */
export function TransactionHistoryScreen({ onBack, initialTransactionId }: TransactionHistoryScreenProps) {
  const { t } = useTranslation()
  const { refreshing, onRefresh } = useRefreshBalances()
  const assets = useAnalyticsAssets()
  // The default is worked out on the first render only; assets that change later leave the
  // selection as it is.
  const [selectedAssetIds, setSelectedAssetIds] = useState(() => getDefaultAnalyticsAssetIds(assets))
  const { isLoading, movements, missing: missingOfAll, opened, onOpen, onClose } = useAllMovements(initialTransactionId)
  const missing = missingOfAssets(missingOfAll, selectedAssetIds, assets)

  // The page opens first, then its rows are drawn.
  const isOpen = useDeferredValue(true, false)
  const groups = useMemo(() => {
    // Filtering comes before `toRow`, so the costly rows are built only for movements that pass.
    // On the first render `isOpen` is false, and there are no groups at all.
    const shown = isLoading || !isOpen ? [] : movementsOfAssets(movements, selectedAssetIds, assets)
    return groupTransactionsByDay(shown.map(({ at, toRow }) => ({ at, transaction: toRow() })))
  }, [isLoading, isOpen, movements, selectedAssetIds, assets])
  const open = useCallback(({ id }: TransactionRowModel) => onOpen(id), [onOpen])
  const list = useTransactionsList(groups, open)
  // With a list still loading or missing, nobody can say that there are no movements, so the
  // skeleton is drawn in place of the empty text.
  const instead = isLoading || missing ? <GroupedTransactionsSkeleton /> : <NoTransactions />

  return (
    <>
      <AppScreenShell
        title={t('activity.title')}
        onBack={onBack}
        onRefresh={onRefresh}
        refreshing={refreshing}
        footer={
          missing && (
            <Footnote>
              <MissingMovementsLine missing={missing} />
            </Footnote>
          )
        }
        list={{ ...list, ListEmptyComponent: isLoading || isOpen ? instead : null }}
      >
        <AnalyticsAssetFilter assets={assets} selectedAssetIds={selectedAssetIds} onSelectedAssetIdsChange={setSelectedAssetIds} />
      </AppScreenShell>
      <MovementDetails opened={opened} onClose={onClose} />
    </>
  )
}

function NoTransactions() {
  const { t } = useTranslation()
  return (
    <View style={{ paddingHorizontal: 16, paddingVertical: 96 }}>
      <EmptyState icon={<TransactionsEmptyIcon size={56} />} title={t('activity.emptyTitle')} description={t('activity.empty')} />
    </View>
  )
}
